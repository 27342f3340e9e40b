import { put } from '../effects';
import { loadingAction } from './actions';

/** Covers the screen while `work` runs, and uncovers it however that ends: the resident may sign out meanwhile. */
export function* underOverlay<T>(work: () => Generator<unknown, T>, text?: string) {
  yield* put(loadingAction.showOverlayLoading(text));
  try {
    return yield* work();
  } finally {
    yield* put(loadingAction.hideOverlayLoading());
  }
}
