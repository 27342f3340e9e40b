import { api } from '@core/api';
import { carryOut } from '../carryOut';
import { call, takeLatest, type WorkerGroup } from '../effects';
import { linkedAccountsAction } from './actions';

function* fetchLinkedAccounts() {
  yield* carryOut(linkedAccountsAction, 'fetchLinkedAccounts', () => call(api.getLinkedAccounts));
}

export const linkedAccountsWorkerGroup: WorkerGroup = {
  defaultWatchers: [takeLatest(['FETCH_LINKED_ACCOUNTS', 'ON_NEWS'], fetchLinkedAccounts)],
  workers: { fetchLinkedAccounts },
};
