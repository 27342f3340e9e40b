import { call, type Routine, select } from './effects';
import type { RootState } from './state';

/**
 * Reads from the server, and once more if the state has changed in the meantime: the first answer may be older than an
 * edit that the server has confirmed since.
 */
export const readCurrent = <Answer>(
  getHeld: (state: RootState) => unknown,
  ask: Routine<Answer>,
): Routine<Answer> =>
  function* () {
    while (true) {
      const held = yield* select(getHeld);
      const answer = yield* call(ask);
      if ((yield* select(getHeld)) === held) return answer;
    }
  };
