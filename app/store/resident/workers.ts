import { shallowEqual } from 'react-redux';
import { api } from '@core/api';
import { createLoggerWithTag } from '@core/services/logger';
import { errorText } from '@core/utils/messages';
import { authSelector } from '../authorization/selectors';
import { edit } from '../edits/edit';
import { type ActionOf, call, put, select, takeLatest, type WorkerGroup } from '../effects';
import { residentAction } from './actions';
import type { RootState } from '../state';

const log = createLoggerWithTag('Resident');

/** Falls back to the id of the sign-in while the user record hasn't arrived. */
function getResidentId(state: RootState) {
  const id = state.profile.user_id ?? authSelector.getUserId(state);
  if (id === undefined) throw new Error('Nobody is signed in');
  return id;
}

function* readResident() {
  const resident = yield* call(api.getPaymentResident, yield* select(getResidentId));
  yield* put(residentAction.saveResident(resident));
  return resident;
}

function* fetchResident() {
  yield* put(residentAction.setUpdatingResident(true));
  try {
    yield* call(readResident);
  } catch (error) {
    log('Failed to fetch resident info', error);
  }
  yield* put(residentAction.setUpdatingResident(false));
}

function* updateResident({ payload }: ActionOf<'UPDATE_RESIDENT'>) {
  const { email: contactEmail, ...homeAddress } = payload;
  yield* put(residentAction.setUpdatingResident(true));
  yield* edit(undefined, {
    thing: 'resident',
    *ask() {
      const id = yield* select(getResidentId);
      return yield* call(api.updatePaymentResident, { id, patch: { contactEmail, homeAddress } });
    },
    save: ({ resident = {} }) => residentAction.saveResident(resident),
    *verify() {
      const { contactEmail: email, homeAddress: home = {} } = yield* call(readResident);
      const { address = '', address2 = '', city = '', state = '', postalCode = '' } = home;
      return shallowEqual({ email, address, address2, city, state, postalCode }, payload);
    },
    explain: (error) => `Error updating information: ${errorText(error)}`,
  });
  yield* put(residentAction.setUpdatingResident(false));
}

export const residentWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeLatest('FETCH_RESIDENT', fetchResident),
    takeLatest('UPDATE_RESIDENT', updateResident),
  ],
  workers: { fetchResident, updateResident },
};
