import { delay, put, race, select, take, type WorkerGroup } from '../effects';
import { messageAction } from '../message/actions';
import { getIsConnected } from './selectors';

/** On a weak signal the connection comes and goes. The message is shown again only after this long without a change. */
const QUIET_MS = 8000;

function* watchConnection() {
  while (true) {
    yield* take('NETWORK_STATE_CHANGE');
    if (yield* select(getIsConnected)) continue;
    yield* put(messageAction.showMessage('No internet connection detected'));
    while ((yield* race([take('NETWORK_STATE_CHANGE'), delay(QUIET_MS)]))[0]);
  }
}

export const connectionErrorWorkers: WorkerGroup = { defaultWatchers: [watchConnection] };
