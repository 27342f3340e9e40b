import NetInfo from '@react-native-community/netinfo';

// The library's own check whether the internet can be reached is turned off. It reports the former state first, so a
// phone that is online again would count as offline once more.
NetInfo.configure({ useNativeReachability: false, reachabilityShouldRun: () => false });

/**
 * Tells whether the phone is connected: immediately, and at each change until the returned function is called. Unnamed
 * kinds of connection count too, such as a cable or a satellite.
 */
export function watchConnection(listener: (isConnected: boolean) => void): () => void {
  let hasLooked = false; // after a start the type is "unknown" until the phone has checked
  return NetInfo.addEventListener(({ type, isInternetReachable }) => {
    hasLooked ||= type !== 'unknown' || isInternetReachable === true;
    if (hasLooked) listener(type === 'unknown' ? isInternetReachable === true : type !== 'none');
  });
}
