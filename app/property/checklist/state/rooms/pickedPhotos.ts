import { pickedFiles } from '@core/platform/pickedFiles';
import { log } from '@core/services/logger';
import { call, fork, select, take, takeEvery, type WorkerGroup } from '@/store/effects';
import type { RootState } from '@/store/state';

const getPhotos = ({ inspection }: RootState) =>
  Object.values(inspection.of)
    .flatMap((draft) => draft?.rooms ?? [])
    .flatMap(({ next_level: items }) => items.flatMap(({ images }) => images ?? []))
    .flatMap(({ uri }) => uri ?? []);

/** Nothing else needs picked files when the app starts, and nobody else's form is open when somebody signs in or out. */
function* removeOtherFiles() {
  try {
    yield* call(pickedFiles.keepOnly, yield* select(getPhotos));
  } catch (error) {
    log('picked files not removed', error);
  }
}

function* followSignOut() {
  yield* fork(removeOtherFiles);
  yield* take('SAVE_AUTH'); // somebody else ends the inspections that have waited until now
  yield* call(removeOtherFiles);
}

/** Of everything that a resident picked on the phone, only the photos of unsaved inspections outlive the sign-in. */
export const pickedPhotoWorkers: WorkerGroup = {
  defaultWatchers: [takeEvery('RESUME_AUTH', removeOtherFiles), takeEvery('DEAUTH', followSignOut)],
};
