import type { ActionsOf } from '@core/store/actionCreator';

export const networkAction = {
  networkStateChange: (isConnected: boolean) =>
    ({ type: 'NETWORK_STATE_CHANGE', lastChange: new Date().toISOString(), isConnected }) as const,
  onInternetReconnected: () => ({ type: 'ON_INTERNET_RECONNECTED' }) as const,
};

export type NetworkAction = ActionsOf<typeof networkAction>;
