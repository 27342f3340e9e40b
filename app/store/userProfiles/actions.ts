import type { Id, PublicProfile } from '@core/api/types';
import type { ActionsOf } from '@core/store/actionCreator';

export const userProfilesAction = {
  fetchUserProfile: (userId: Id) => ({ type: 'FETCH_USER_PROFILE', userId }) as const,
  fetchUserProfileSuccess: (userId: Id, profile: PublicProfile) =>
    ({ type: 'FETCH_USER_PROFILE_SUCCESS', userId, profile }) as const,
};

export type UserProfilesAction = ActionsOf<typeof userProfilesAction>;
