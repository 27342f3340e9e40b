import type { CommunityUser } from '@core/api/types';

/** The author of a post or comment in the form that the profile screen takes. */
export const toProfile = ({ user_id: userId, name, role, picture: avatar }: CommunityUser) => ({
  userId,
  name,
  role,
  avatar,
});
