import type { NetworkAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    network: NetworkState;
  }
  interface SliceActions {
    network: NetworkAction;
  }
}

export type NetworkState = { isConnected: boolean; wasConnected: boolean; lastChange?: string };

const initialState: NetworkState = { isConnected: true, wasConnected: true };

export function networkReducer(state = initialState, action: NetworkAction): NetworkState {
  if (action.type !== 'NETWORK_STATE_CHANGE') return state;
  return { isConnected: action.isConnected, wasConnected: state.isConnected, lastChange: action.lastChange };
}
