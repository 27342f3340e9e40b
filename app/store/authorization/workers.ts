import { firebase } from '@core/utils/firebase';
import { call, takeEvery, type WorkerGroup } from '../effects';
import type { authAction } from './actions';

function* initFirebase({ info }: ReturnType<typeof authAction.saveAuth>) {
  yield* call(firebase.init, info.id);
}

export const firebaseInitWorkers: WorkerGroup = {
  defaultWatchers: [takeEvery('SAVE_AUTH', initFirebase)],
};
