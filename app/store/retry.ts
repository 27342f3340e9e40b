import { log } from '@core/services/logger';
import { call, delay, race, type Routine, select, take } from './effects';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Waits before a request is sent again, no longer than until the phone is connected again or the app comes back to the front.
 * In the background nothing is sent. Tells whether the time has passed without any of that.
 */
export function* waitToRetry(pause = FIRST_PAUSE_MS) {
  const { isTimeUp = false } = yield* race({
    isTimeUp: delay(pause),
    change: take(['ON_INTERNET_RECONNECTED', 'ON_BACK_TO_FOREGROUND']),
  });
  const { state } = yield* select(({ appstate }) => appstate);
  if (state !== 'background') return isTimeUp;
  yield* take('ON_BACK_TO_FOREGROUND');
  return false;
}

/** Repeats a request that has just failed until it succeeds, after pauses that grow until something has changed. */
export function* retry<Result>(ask: Routine<Result>) {
  let pause = FIRST_PAUSE_MS;
  while (true) {
    const isTimeUp = yield* call(waitToRetry, pause);
    try {
      return yield* call(ask);
    } catch (error) {
      log('failed again', error);
    }
    pause = isTimeUp ? Math.min(2 * pause, LONGEST_PAUSE_MS) : FIRST_PAUSE_MS;
  }
}
