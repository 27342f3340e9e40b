import { select } from '../effects';
import { getIsConnected } from './selectors';

/** Before something is sent: without a connection it never leaves, so the refusal is certain. */
export function* requireConnection() {
  if (!(yield* select(getIsConnected))) throw new Error('Network error');
}
