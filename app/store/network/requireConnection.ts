import { select, take } from '../effects';
import { getIsConnected } from './selectors';

/** Before something is sent: without a connection it never leaves, so the refusal is certain. */
export function* requireConnection() {
  if (!(yield* select(getIsConnected))) throw new Error('Network error');
}

/** Before something is sent that nobody waits for. */
export function* waitForConnection() {
  while (!(yield* select(getIsConnected))) yield* take('NETWORK_STATE_CHANGE');
}
