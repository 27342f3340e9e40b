import { shallowEqual } from 'react-redux';
import { api } from '@core/api';
import { createLoggerWithTag } from '@core/services/logger';
import { errorText } from '@core/utils/messages';
import { authSelector } from '../authorization/selectors';
import { edit } from '../edits/edit';
import { call, put, select } from '../effects';
import { residentAction, type ResidentEdit } from './actions';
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

/** A failure is only logged, since the resident can enter the data again. */
export function* fetchResident() {
  try {
    yield* call(readResident);
  } catch (error) {
    log('Failed to fetch resident info', error);
  }
}

export function* updateResident(entered: ResidentEdit) {
  const { email: contactEmail, ...homeAddress } = entered;
  const id = yield* select(getResidentId);
  yield* edit(undefined, {
    thing: 'resident',
    ask: () => call(api.updatePaymentResident, { id, patch: { contactEmail, homeAddress } }),
    save: ({ resident = {} }) => residentAction.saveResident(resident),
    *verify() {
      const { contactEmail: email, homeAddress: home = {} } = yield* call(readResident);
      const { address = '', address2 = '', city = '', state = '', postalCode = '' } = home;
      return shallowEqual({ email, address, address2, city, state, postalCode }, entered);
    },
    explain: (error) => `Error updating information: ${errorText(error)}`,
  });
}
