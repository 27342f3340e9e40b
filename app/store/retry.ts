import { log } from '@core/services/logger';
import { call, delay, race, type Routine, select, take } from './effects';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Waits before a request is sent again. The pause ends early when the phone is online again or the app returns to the
 * foreground, and lasts for as long as the app is in the background. Returns whether the full time has passed.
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

/**
 * Repeats a failed request until it succeeds. The pauses grow, and are short again once the phone is back online or the
 * app returns to the foreground.
 */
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
