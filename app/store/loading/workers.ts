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
 * Covers the screen until `work` ends, fails or is cancelled by a sign-out. Uses `call`, because a cancelled worker
 * would continue after a `yield*` to a routine that yields in its `finally`.
 */
export const underOverlay = <T>(work: Routine<T>, text?: string) => call(coverWhile<T>, work, text);

/** The same with a "Cancel" button, for what may take long on a slow connection. After "Cancel" there is no result. */
export function* underCancelableOverlay<T>(work: Routine<T>, text?: string) {
  const untilLeft = () => race({ result: call(work), left: take('LEAVE_OVERLAY') });
  return (yield* call(coverWhile<{ result?: T }>, untilLeft, text, true)).result;
}

/**
 * The same for a change, which can't be stopped once it is sent. After "Cancel" it continues in the background, and its
 * result is shown as usual.
 */
export function* changeUnderOverlay<T>(change: Routine<T>) {
  const task = yield* inBackground(change);
  const result = yield* underCancelableOverlay(() => join(task));
  if (task.isRunning()) yield* answer(appMessages.mayHaveBeenDone, 'warning');
  return result;
}
