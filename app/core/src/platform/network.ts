import NetInfo from '@react-native-community/netinfo';

// Its own question whether the internet can be reached isn't ours, and its answer repeats the connection before: a
// phone that is back would be told to be offline once more.
NetInfo.configure({ useNativeReachability: false, reachabilityShouldRun: () => false });

/**
 * Tells whether the phone is connected, at once and at every change, until the returned routine is called. A way into
 * the internet that has no name, as over a cable or a satellite, is one too.
 */
export function watchConnection(listener: (isConnected: boolean) => void): () => void {
  let hasLooked = false; // a phone that has just started says "unknown" until it has
  return NetInfo.addEventListener(({ type, isInternetReachable }) => {
    hasLooked ||= type !== 'unknown' || isInternetReachable === true;
    if (hasLooked) listener(type === 'unknown' ? isInternetReachable === true : type !== 'none');
  });
}
