import { delay, put, takeLatest, type ActionOf, type WorkerGroup } from '../effects';
import { modalAction } from './actions';

function* hideAfterDelay({ config }: ActionOf<'SHOW_MODAL'>) {
  if (!config.autoHide) return;
  yield* delay(config.delay);
  yield* put(modalAction.hideModal());
}

/** Only the latest modal has a timer: an earlier one's would close the modal that took its place. */
export const modalWorkers: WorkerGroup = {
  defaultWatchers: [takeLatest('SHOW_MODAL', hideAfterDelay, { outlivesSignOut: true })],
};
