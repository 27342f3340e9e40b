import type { UserRecord } from '@core/api/types';
import { isRecord, textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import type { User } from '../state/people';
import { lookUp } from '../state/records';
import { keepPicture } from '../uploads';
import { freeLogin, fullName, ownRecord } from './people';

const userRecord = ({ password, unit_id, parent_id, accepted_terms, status, ...user }: User): UserRecord => ({
  ...user,
  user_id: user.id,
  username: user.login,
  name: fullName(user),
});

function update(call: UserCall, user: User) {
  const { user_metadata, login, email, phone_number } = call.body;
  const names = {
    ...(login !== undefined && { login: freeLogin(call, login, user) }),
    ...(email !== undefined && { email: freeLogin(call, email, user) }),
  };
  Object.assign(user, names);
  if (phone_number !== undefined) user.phone_number = textOf(phone_number);
  if (isRecord(user_metadata) && user_metadata.bio !== undefined)
    user.user_metadata = { ...user.user_metadata, bio: textOf(user_metadata.bio) };
}

export const userRoutes = [
  resident.get('/ping', () => ({})),

  resident.get(
    '/users/mobile_settings',
    ({ user, world: { state } }) => state.settings[user.id] ?? state.default_settings,
  ),

  resident.get('/users/:id', (call, id) => userRecord(ownRecord(call, id))),

  resident.put('/users/:id', (call, id) => {
    const user = ownRecord(call, id);
    update(call, user);
    return userRecord(user);
  }),

  resident.post('/users/:id/upload', (call, id) => {
    const user = ownRecord(call, id);
    user.picture = keepPicture(call.world, call.files[0]);
    return { picture: user.picture };
  }),

  resident.get('/users/:id/profile', ({ world }, id) => {
    const other = lookUp(world.state.users, id);
    if (!other) throw new Refusal(404, 'There is no such resident.', 'not_found');
    return { name: fullName(other), bio: other.user_metadata?.bio ?? '', title: other.title ?? '' };
  }),
];
