import { delay, put, takeLatest, type ActionOf, type WorkerGroup } from '../effects';
import { modalAction } from './actions';

function* hideAfterDelay({ config }: ActionOf<'SHOW_MODAL'>) {
  if (!config.autoHide) return;
  yield* delay(config.delay);
  yield* put(modalAction.hideModal());
}

/** Only the latest modal has a timer: the timer of an earlier one would close its successor. */
export const modalWorkers: WorkerGroup = {
  defaultWatchers: [takeLatest('SHOW_MODAL', hideAfterDelay, { outlivesSignOut: true })],
};
