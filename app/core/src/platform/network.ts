import NetInfo from '@react-native-community/netinfo';

// Its own question whether the internet can be reached isn't ours, and its answer repeats the connection before: a
// phone that is back would be told to be offline once more.
NetInfo.configure({ useNativeReachability: false, reachabilityShouldRun: () => false });

/** Tells whether the phone is connected, at once and at every change, until the returned routine is called. */
export function watchConnection(listener: (isConnected: boolean) => void): () => void {
  return NetInfo.addEventListener(({ type }) => listener(type !== 'none' && type !== 'unknown'));
}
