import type { Reducer } from 'redux';
import { combineReducers } from '@core/store/combineReducers';
import {
  hasFailedReducer,
  isFetchingReducer,
  isRefreshingReducer,
  isUpdatingReducer,
} from '@core/store/status';
import { withPersist } from '@core/store/withPersist';
import { withReset } from '@core/store/wrappers';
import { amenitiesReducer } from '@/property/amenities/state/reducer';
import { appstateReducer } from './appstate/reducer';
import { authorizationReducer } from './authorization/reducer';
import { chatReducer } from '@/social/chat/state/reducer';
import { communityReducer } from '@/social/community/state/reducer';
import { inspectionReducer } from '@/property/state/inspection/reducer';
import { linkedAccountsReducer } from './linkedAccounts/reducer';
import { loadingReducer } from './loading/reducer';
import { marketReducer } from '@/social/market/state/reducer';
import type { MessageAction } from './message/actions';
import { modalReducer } from './modal/reducer';
import { networkReducer } from './network/reducer';
import { paymentReminderReducer } from './paymentReminder/reducer';
import { paymentsReducer } from '@/payments/state/reducer';
import {
  appPersistConfig,
  chatPersistConfig,
  inspectionPersistConfig,
  setupPersistConfig,
} from './persistence';
import { profileReducer } from './profile/reducer';
import { propertyReducer } from '@/property/state/reducer';
import { propertyInfoReducer } from './propertyInfo/reducer';
import { redirectBottomSheetReducer } from './redirectBottomSheet/reducer';
import { residentReducer } from './resident/reducer';
import { setupReducer } from './setup/reducer';
import { smartReducer } from '@/smart/state/reducer';
import type { RootState } from './state';
import { termsAndConditionsReducer } from './termsAndConditions/reducer';
import { unitReducer } from './unit/reducer';
import { userProfilesReducer } from './userProfiles/reducer';
import { usersReducer } from './users/reducer';

const ofResident = withReset('DEAUTH');

const slices = combineReducers({
  resident: ofResident(residentReducer),
  appstate: appstateReducer,
  network: networkReducer,
  modal: modalReducer,
  loading: loadingReducer,
  redirectBottomSheet: redirectBottomSheetReducer,
  termsAndConditions: ofResident(termsAndConditionsReducer),
  paymentReminder: ofResident(paymentReminderReducer),
  payments: ofResident(paymentsReducer),
  linkedAccounts: ofResident(linkedAccountsReducer),
  propertyInfo: ofResident(propertyInfoReducer),
  userProfiles: ofResident(userProfilesReducer),
  authorization: ofResident(authorizationReducer),
  isFetching: ofResident(isFetchingReducer),
  isRefreshing: ofResident(isRefreshingReducer),
  isUpdating: ofResident(isUpdatingReducer),
  hasFailed: ofResident(hasFailedReducer),
  property: ofResident(propertyReducer),
  amenities: ofResident(amenitiesReducer),
  inspection: withPersist(inspectionPersistConfig)(ofResident(inspectionReducer)),
  users: ofResident(usersReducer),
  unit: ofResident(unitReducer),
  market: ofResident(marketReducer),
  community: ofResident(communityReducer),
  profile: ofResident(profileReducer),
  setup: withPersist(setupPersistConfig)(ofResident(setupReducer)),
  chat: withPersist(chatPersistConfig)(ofResident(chatReducer)),
  smart: smartReducer, // forgets the resident leaf by leaf, since parts of it are stored on their own
});

/** Every action that the app knows. */
export type AppAction = Parameters<typeof slices>[1] | MessageAction;

export const rootReducer = withPersist<RootState>(appPersistConfig)(
  slices as Reducer<RootState, AppAction>, // messages pass through: they belong to no slice
);
