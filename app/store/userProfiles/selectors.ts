import type { Id } from '@core/api/types';
import type { RootState } from '../state';

type State = Pick<RootState, 'userProfiles'>;

export const userProfilesSelector = {
  getUserBio: ({ userProfiles }: State, userId: Id) => userProfiles[userId]?.bio ?? '',
  getUserTitle: ({ userProfiles }: State, userId: Id) => userProfiles[userId]?.title ?? '',
};
