import type { CommunityUser } from '@core/api/types';

/** Whoever wrote a post or a comment, as the other screens know people. */
export const toProfile = ({ user_id: userId, name, role, picture: avatar }: CommunityUser) => ({
  userId,
  name,
  role,
  avatar,
});
