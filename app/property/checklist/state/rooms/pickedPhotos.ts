import { pickedFiles } from '@core/platform/pickedFiles';
import { log } from '@core/services/logger';
import { call, fork, select, take, takeEvery, type WorkerGroup } from '@/store/effects';
import type { RootState } from '@/store/state';

const getPhotos = ({ inspection }: RootState) =>
  Object.values(inspection.of)
    .flatMap((draft) => draft?.rooms ?? [])
    .flatMap(({ next_level: items }) => items.flatMap(({ images }) => images ?? []))
    .flatMap(({ uri }) => uri ?? []);

/** Keeps only the photos of inspections. No form needs other files when the app starts or somebody signs in or out. */
function* removeOtherFiles() {
  try {
    yield* call(pickedFiles.keepOnly, yield* select(getPhotos));
  } catch (error) {
    log('picked files not removed', error);
  }
}

function* followSignOut() {
  yield* fork(removeOtherFiles);
  yield* take('SAVE_AUTH'); // if another resident signs in, the kept inspections are deleted
  yield* call(removeOtherFiles);
}

/** When the app starts or the sign-in ends, all picked files are deleted except the photos of unsaved inspections. */
export const pickedPhotoWorkers: WorkerGroup = {
  defaultWatchers: [takeEvery('RESUME_AUTH', removeOtherFiles), takeEvery('DEAUTH', followSignOut)],
};
