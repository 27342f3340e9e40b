import { call, put, type Routine } from '../effects';
import { loadingAction } from './actions';

function* coverWhile<T>(work: Routine<T>, text?: string) {
  yield* put(loadingAction.showOverlayLoading(text));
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
