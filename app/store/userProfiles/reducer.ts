import type { PublicProfile } from '@core/api/types';
import type { UserProfilesAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    userProfiles: UserProfilesState;
  }
  interface SliceActions {
    userProfiles: UserProfilesAction;
  }
}

/** The public profiles of other users, by user id. */
export type UserProfilesState = Partial<Record<string, PublicProfile>>;

const initialState: UserProfilesState = {};

export function userProfilesReducer(state = initialState, action: UserProfilesAction): UserProfilesState {
  return action.type === 'FETCH_USER_PROFILE_SUCCESS' ? { ...state, [action.userId]: action.profile } : state;
}
