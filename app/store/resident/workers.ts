import { api } from '@core/api';
import { createLoggerWithTag } from '@core/services/logger';
import { errorText } from '@core/utils/messages';
import { authSelector } from '../authorization/selectors';
import { type ActionOf, call, put, select, takeLatest, type WorkerGroup } from '../effects';
import { messageAction } from '../message/actions';
import { residentAction } from './actions';
import type { RootState } from '../state';

const log = createLoggerWithTag('Resident');

/** Falls back to the id of the sign-in while the user record hasn't arrived. */
function getResidentId(state: RootState) {
  const id = state.profile.user_id ?? authSelector.getUserId(state);
  if (id === undefined) throw new Error('Nobody is signed in');
  return id;
}

function* fetchResident() {
  try {
    const residentId = yield* select(getResidentId);
    yield* put(residentAction.setUpdatingResident(true));
    yield* put(residentAction.saveResident(yield* call(api.getPaymentResident, residentId)));
  } catch (error) {
    log('Failed to fetch resident info', error);
  }
  yield* put(residentAction.setUpdatingResident(false));
}

function* updateResident({ payload }: ActionOf<'UPDATE_RESIDENT'>) {
  const { email: contactEmail, ...homeAddress } = payload;
  try {
    const id = yield* select(getResidentId);
    yield* put(residentAction.setUpdatingResident(true));
    const input = { id, patch: { contactEmail, homeAddress } };
    const { resident = {} } = yield* call(api.updatePaymentResident, input);
    yield* put(residentAction.saveResident(resident));
  } catch (error) {
    yield* put(messageAction.showMessage(`Error updating information: ${errorText(error)}`));
    log('Failed to update resident info', error);
  }
  yield* put(residentAction.setUpdatingResident(false));
}

export const residentWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeLatest('FETCH_RESIDENT', fetchResident),
    takeLatest('UPDATE_RESIDENT', updateResident),
  ],
  workers: { fetchResident, updateResident },
};
