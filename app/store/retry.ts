import { log } from '@core/services/logger';
import { call, delay, race, type Routine, select, take } from './effects';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Waits before a request is sent again, no longer than until the phone is connected again or the app comes back to the front.
 * In the background nothing is sent.
 */
export function* waitToRetry(pause = FIRST_PAUSE_MS) {
  yield* race([delay(pause), take(['ON_INTERNET_RECONNECTED', 'ON_BACK_TO_FOREGROUND'])]);
  const { state } = yield* select(({ appstate }) => appstate);
  if (state === 'background') yield* take('ON_BACK_TO_FOREGROUND');
}

/** Repeats a request that has just failed until it succeeds, after pauses that grow. */
export function* retry<Result>(ask: Routine<Result>) {
  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
    yield* call(waitToRetry, pause);
    try {
      return yield* call(ask);
    } catch (error) {
      log('failed again', error);
    }
  }
}
