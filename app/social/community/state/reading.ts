import { call, select, type Routine } from '@/store/effects';
import type { RootState } from '@/store/state';

/** An answer that was on its way while the resident changed what is held doesn't know of that: it is asked for again. */
export function* readUntilUnchanged<Answer>(getHeld: (state: RootState) => unknown, ask: Routine<Answer>) {
  while (true) {
    const held = yield* select(getHeld);
    const answer = yield* call(ask);
    if ((yield* select(getHeld)) === held) return answer;
  }
}
