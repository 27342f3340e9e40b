import { createSelector } from 'reselect';
import { keepSame } from '@core/store/keepSame';
import type { AppAction, RootState } from '../state';

/**
 * Selects what the resident sees of a part of the state: what the server said, with the unconfirmed edits applied.
 * `createShown((state) => state.unit, unitReducer)`. A refused edit needs no undoing, it is just no longer applied.
 */
export function createShown<State extends Pick<RootState, 'edits'>, Held, Action extends AppAction>(
  getHeld: (state: State) => Held,
  reducer: (held: Held, action: Action) => Held,
): (state: State) => Held;
export function createShown(
  getHeld: (state: RootState) => unknown,
  reducer: (state: unknown, action: AppAction) => unknown,
) {
  let shown: unknown;
  return createSelector([getHeld, (state: RootState) => state.edits], (held, edits) => {
    const edited = edits.reduce((state, { change }) => reducer(state, change), held);
    return (shown = keepSame(shown, edited)); // keeps the old object if nothing has changed
  });
}
