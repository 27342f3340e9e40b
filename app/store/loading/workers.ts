import { call, put, type Routine } from '../effects';
import { messageBar } from '../message/messageBar';
import { loadingAction } from './actions';

function* coverWhile<T>(work: Routine<T>, text?: string) {
  yield* call(messageBar.hideMessage);
  yield* put(loadingAction.showOverlayLoading(text));
  try {
    return yield* call(work);
  } finally {
    yield* put(loadingAction.hideOverlayLoading());
  }
}

/**
 * Covers the screen while `work` runs, and uncovers it however that ends: the resident may sign out meanwhile. As a
 * call of its own, since a cancelled worker would go on behind a routine of its own that yields at its end.
 */
export const underOverlay = <T>(work: Routine<T>, text?: string) => call(coverWhile<T>, work, text);
