import { put, select, takeEvery, type WorkerGroup } from '../effects';
import { messageAction } from '../message/actions';
import { getIsConnected } from './selectors';

function* showConnectionError() {
  const isConnected = yield* select(getIsConnected);
  if (!isConnected) yield* put(messageAction.showMessage('No internet connection detected'));
}

export const connectionErrorWorkers: WorkerGroup = {
  defaultWatchers: [takeEvery('NETWORK_STATE_CHANGE', showConnectionError)],
};
