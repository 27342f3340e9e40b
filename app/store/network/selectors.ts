import type { RootState } from '../state';

export const getIsConnected = (state: RootState) => state.network.isConnected;
