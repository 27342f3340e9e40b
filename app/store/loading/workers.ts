import { appMessages } from '@/vocabulary/appMessages';
import { call, inBackground, join, put, race, type Routine, take } from '../effects';
import { answer } from '../message/answer';
import { loadingAction } from './actions';

function* coverWhile<T>(work: Routine<T>, text?: string, canLeave?: boolean) {
  yield* put(loadingAction.showOverlayLoading(text, canLeave));
  try {
    return yield* call(work);
  } finally {
    yield* put(loadingAction.hideOverlayLoading());
  }
}

/**
 * Covers the screen while `work` runs, and uncovers it however that ends: the resident may sign out meanwhile. Entered by
 * `call`, because a cancelled worker continues after a routine that was entered by `yield*` and yields in its `finally`.
 */
export const underOverlay = <T>(work: Routine<T>, text?: string) => call(coverWhile<T>, work, text);

/** The same with a "Cancel" button, for what may take long on a slow connection. After "Cancel" there is no result. */
export function* underCancelableOverlay<T>(work: Routine<T>, text?: string) {
  const untilLeft = () => race({ result: call(work), left: take('LEAVE_OVERLAY') });
  return (yield* call(coverWhile<{ result?: T }>, untilLeft, text, true)).result;
}

/**
 * The same for a change, which can't be called back once it was sent: after "Cancel" it goes on out of sight, so that
 * what becomes of it is shown and said like without.
 */
export function* changeUnderOverlay<T>(change: Routine<T>) {
  const task = yield* inBackground(change);
  const result = yield* underCancelableOverlay(() => join(task));
  if (task.isRunning()) yield* answer(appMessages.mayHaveBeenDone, 'warning');
  return result;
}
