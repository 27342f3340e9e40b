import { useEffect } from 'react';
import { watchConnection } from '@core/platform/network';
import { useAppStore } from '@/store/hooks';
import { networkAction } from '@/store/network/actions';

/** Draws nothing: tells the workers when the phone loses the network and when it is back. */
export function NetInfoContainer() {
  const store = useAppStore();

  useEffect(
    () =>
      watchConnection((isConnected) => {
        store.dispatch(networkAction.networkStateChange(isConnected));
        const { wasConnected } = store.getState().network;
        if (isConnected && !wasConnected) store.dispatch(networkAction.onInternetReconnected());
      }),
    [store],
  );

  return null;
}
