import type { Action, Reducer } from 'redux';
import { combineReducers } from '@core/store/combineReducers';
import {
  hasFailedReducer,
  isFetchingReducer,
  isRefreshingReducer,
  isUpdatingReducer,
} from '@core/store/status';
import { withPersist } from '@core/store/withPersist';
import { amenitiesReducer } from '@/property/amenities/state/reducer';
import { clearedAtSignOut } from '../clearedAtSignOut';
import { editsReducer } from '../edits/reducer';
import { unansweredReducer } from '../unanswered/reducer';
import { appstateReducer } from '../appstate/reducer';
import { authorizationReducer } from '../authorization/reducer';
import { chatReducer } from '@/social/chat/state/reducer';
import { communityReducer } from '@/social/community/state/reducer';
import { inspectionReducer } from '@/property/checklist/state/reducer';
import { linkedAccountsReducer } from '../linkedAccounts/reducer';
import { loadingReducer } from '../loading/reducer';
import { marketReducer } from '@/social/market/state/reducer';
import { modalReducer } from '../modal/reducer';
import { networkReducer } from '../network/reducer';
import { paymentReminderReducer } from '../paymentReminder/reducer';
import { paymentsReducer } from '@/payments/state/reducer';
import { appPersistConfig } from './persistence';
import { profileReducer } from '../profile/reducer';
import { propertyReducer } from '@/property/state/reducer';
import { propertyInfoReducer } from '../propertyInfo/reducer';
import { redirectBottomSheetReducer } from '../redirectBottomSheet/reducer';
import { residentReducer } from '../resident/reducer';
import { setupReducer } from '../setup/reducer';
import { smartReducer } from '@/smart/state/reducer';
import { textsReducer } from '@/social/state/reducer';
import type { AppAction, RootState, SliceActions } from '../state';
import { termsAndConditionsReducer } from '../termsAndConditions/reducer';
import { unitReducer } from '../unit/reducer';
import { userProfilesReducer } from '../userProfiles/reducer';
import { usersReducer } from '../users/reducer';

/** The status slices (`isFetching` …) follow the actions of all other slices. */
type ActionOf<Name> = Name extends keyof SliceActions ? SliceActions[Name] : Action;

/** The compiler complains when a declared slice has no reducer here, or the wrong one. */
const slices: { [Name in keyof RootState]: Reducer<RootState[Name], ActionOf<Name>> } = {
  resident: clearedAtSignOut(residentReducer),
  appstate: appstateReducer,
  network: networkReducer,
  modal: modalReducer,
  loading: loadingReducer,
  redirectBottomSheet: redirectBottomSheetReducer,
  termsAndConditions: clearedAtSignOut(termsAndConditionsReducer),
  paymentReminder: clearedAtSignOut(paymentReminderReducer),
  payments: clearedAtSignOut(paymentsReducer),
  linkedAccounts: clearedAtSignOut(linkedAccountsReducer),
  propertyInfo: clearedAtSignOut(propertyInfoReducer),
  userProfiles: clearedAtSignOut(userProfilesReducer),
  authorization: clearedAtSignOut(authorizationReducer),
  isFetching: clearedAtSignOut(isFetchingReducer),
  isRefreshing: clearedAtSignOut(isRefreshingReducer),
  isUpdating: clearedAtSignOut(isUpdatingReducer),
  hasFailed: clearedAtSignOut(hasFailedReducer),
  property: clearedAtSignOut(propertyReducer),
  amenities: clearedAtSignOut(amenitiesReducer),
  edits: clearedAtSignOut(editsReducer),
  users: clearedAtSignOut(usersReducer),
  unit: clearedAtSignOut(unitReducer),
  market: clearedAtSignOut(marketReducer),
  community: clearedAtSignOut(communityReducer),
  profile: clearedAtSignOut(profileReducer),
  // Stored in records of their own, inside of which the sign-out has to clear them:
  unanswered: unansweredReducer,
  texts: textsReducer,
  inspection: inspectionReducer,
  setup: setupReducer,
  chat: chatReducer,
  smart: smartReducer,
};

/** Names the action types that two slices use. Every reducer hears every action, so each type has one owner. */
type Clash = {
  [Name in keyof SliceActions]: Extract<
    SliceActions[Name]['type'],
    SliceActions[Exclude<keyof SliceActions, Name>]['type']
  >;
}[keyof SliceActions];
export const hasNoClash: [Clash] extends [never] ? true : Clash = true;

export const rootReducer = withPersist<RootState>(appPersistConfig)(
  combineReducers(slices) as Reducer<RootState, AppAction>, // also hears actions that belong to no slice
);
