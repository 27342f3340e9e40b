import type { Action, Reducer } from 'redux';
import { combineReducers } from '@core/store/combineReducers';
import {
  hasFailedReducer,
  isFetchingReducer,
  isRefreshingReducer,
  isUpdatingReducer,
} from '@core/store/status';
import { withPersist } from '@core/store/withPersist';
import { paymentsReducer } from '@/payments/state/reducer';
import { amenitiesReducer } from '@/property/amenities/state/reducer';
import { followUpAnswersReducer } from '@/property/checklist/state/handIn/reducer';
import { inspectionReducer } from '@/property/checklist/state/reducer';
import { propertyReducer } from '@/property/state/reducer';
import { smartReducer } from '@/smart/state/reducer';
import { chatReducer } from '@/social/chat/state/reducer';
import { communityReducer } from '@/social/community/state/reducer';
import { marketReducer } from '@/social/market/state/reducer';
import { appstateReducer } from '@/store/appstate/reducer';
import { authorizationReducer } from '@/store/authorization/reducer';
import { editsReducer } from '@/store/edits/reducer';
import { linkedAccountsReducer } from '@/store/linkedAccounts/reducer';
import { loadingReducer } from '@/store/loading/reducer';
import { modalReducer } from '@/store/modal/reducer';
import { networkReducer } from '@/store/network/reducer';
import { paymentReminderReducer } from '@/store/paymentReminder/reducer';
import { profileReducer } from '@/store/profile/reducer';
import { propertyInfoReducer } from '@/store/propertyInfo/reducer';
import { redirectBottomSheetReducer } from '@/store/redirectBottomSheet/reducer';
import { residentReducer } from '@/store/resident/reducer';
import { setupReducer } from '@/store/setup/reducer';
import type { AppAction, RootState, SliceActions } from '@/store/state';
import { termsAndConditionsReducer } from '@/store/termsAndConditions/reducer';
import { textsReducer } from '@/store/texts/reducer';
import { unansweredReducer } from '@/store/unanswered/reducer';
import { unitReducer } from '@/store/unit/reducer';
import { userProfilesReducer } from '@/store/userProfiles/reducer';
import { usersReducer } from '@/store/users/reducer';
import { appPersistConfig } from './persistence';

/** The status slices (`isFetching` …) follow the actions of all other slices. */
type ActionOf<Name> = Name extends keyof SliceActions ? SliceActions[Name] : Action;

/** The compiler complains when a declared slice has no reducer here, or the wrong one. */
const slices: { [Name in keyof RootState]: Reducer<RootState[Name], ActionOf<Name>> } = {
  resident: residentReducer,
  appstate: appstateReducer,
  network: networkReducer,
  modal: modalReducer,
  loading: loadingReducer,
  redirectBottomSheet: redirectBottomSheetReducer,
  termsAndConditions: termsAndConditionsReducer,
  paymentReminder: paymentReminderReducer,
  payments: paymentsReducer,
  linkedAccounts: linkedAccountsReducer,
  propertyInfo: propertyInfoReducer,
  userProfiles: userProfilesReducer,
  authorization: authorizationReducer,
  isFetching: isFetchingReducer,
  isRefreshing: isRefreshingReducer,
  isUpdating: isUpdatingReducer,
  hasFailed: hasFailedReducer,
  property: propertyReducer,
  amenities: amenitiesReducer,
  edits: editsReducer,
  users: usersReducer,
  unit: unitReducer,
  market: marketReducer,
  community: communityReducer,
  profile: profileReducer,
  unanswered: unansweredReducer,
  texts: textsReducer,
  inspection: inspectionReducer,
  followUpAnswers: followUpAnswersReducer,
  setup: setupReducer,
  chat: chatReducer,
  smart: smartReducer,
};

/** The action types that two slices use. There must be none, since every reducer receives every action. */
type Clash = {
  [Name in keyof SliceActions]: Extract<
    SliceActions[Name]['type'],
    SliceActions[Exclude<keyof SliceActions, Name>]['type']
  >;
}[keyof SliceActions];
export const hasNoClash: [Clash] extends [never] ? true : Clash = true;

// also receives actions that belong to no slice
const combined = combineReducers(slices) as Reducer<RootState, AppAction, Partial<RootState>>;

/** The sign-out clears every slice but these: nothing of one resident is left for the next. */
const getNotCleared = ({ appstate, network, modal, loading, redirectBottomSheet, ...state }: RootState) => {
  const { setup, chat, smart } = state; // cleared by their own reducers
  const { unanswered, texts, inspection } = state; // kept for the resident's next sign-in
  const own = { unanswered, texts, inspection, setup, chat, smart };
  return { appstate, network, modal, loading, redirectBottomSheet, ...own };
};

export const rootReducer = withPersist<RootState>(appPersistConfig)((state, action: AppAction) =>
  combined(state && action.type === 'DEAUTH' ? getNotCleared(state) : state, action),
);
