import { firebase } from '@core/services/firebase';
import { call, takeEvery, type ActionOf, type WorkerGroup } from '../effects';

function* initFirebase({ info }: ActionOf<'SAVE_AUTH'>) {
  yield* call(firebase.init, info.id);
}

export const firebaseInitWorkers: WorkerGroup = {
  defaultWatchers: [takeEvery('SAVE_AUTH', initFirebase)],
};
