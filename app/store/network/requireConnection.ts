import { select, take } from '../effects';
import { getIsConnected } from './selectors';

/** For a request that the resident waits for. Offline it fails without being sent, so nothing can have arrived. */
export function* requireConnection() {
  if (!(yield* select(getIsConnected))) throw new Error('Network error');
}

/** For a request that nobody waits for: it is sent once the phone is online. */
export function* waitForConnection() {
  while (!(yield* select(getIsConnected))) yield* take('NETWORK_STATE_CHANGE');
}
