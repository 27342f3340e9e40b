import { api } from '@core/api';
import { authSelector } from '../authorization/selectors';
import { call, put, select, takeLatest, type WorkerGroup } from '../effects';
import { linkedAccountsAction } from './actions';

function* fetchLinkedAccounts() {
  try {
    const token = yield* select(authSelector.getToken);
    yield* put(linkedAccountsAction.fetchLinkedAccountsStart());
    yield* put(linkedAccountsAction.fetchLinkedAccountsSuccess(yield* call(api.getLinkedAccounts, token)));
  } catch (error) {
    yield* put(linkedAccountsAction.fetchLinkedAccountsError(error));
  }
}

export const linkedAccountsWorkerGroup: WorkerGroup = {
  defaultWatchers: [takeLatest('FETCH_LINKED_ACCOUNTS', fetchLinkedAccounts)],
  workers: { fetchLinkedAccounts },
};
