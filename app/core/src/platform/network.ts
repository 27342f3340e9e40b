import NetInfo from '@react-native-community/netinfo';

/** Tells whether the phone is connected, at once and at every change, until the returned routine is called. */
export function watchConnection(listener: (isConnected: boolean) => void): () => void {
  return NetInfo.addEventListener(({ type }) => listener(type !== 'none' && type !== 'unknown'));
}
