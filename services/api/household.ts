import { randomUUID } from 'node:crypto';
import { textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import type { User } from '../state/people';
import { freeLogin, fullName, ownUnit } from './people';

const isResident = (user: User) => user.role !== 'property_staff' && user.status !== 'closed';

function invite({ world: { state } }: UserCall, user: User) {
  state.invitations[randomUUID()] = { user_id: user.id };
}

function add(call: UserCall): User {
  const { state } = call.world;
  const email = freeLogin(call, call.body.email);
  const [unit] = Array.isArray(call.body.units) ? call.body.units : [call.user.unit_id];
  const user: User = {
    id: Math.max(...Object.values(state.users).map(({ id }) => id)) + 1,
    first_name: '',
    last_name: '',
    email,
    login: email,
    phone_number: '',
    picture: '',
    role: call.body.role === 'designated_payer' ? 'designated_payer' : 'resident',
    status: 'invited',
    unit_id: ownUnit(call, textOf(unit)).id,
    accepted_terms: [],
  };
  state.users[user.id] = user;
  return user;
}

function housemate(call: UserCall, id: string): User {
  const user = call.world.state.users[id];
  if (!user || user.unit_id !== call.user.unit_id)
    throw new Refusal(404, 'Nobody with this id lives in your home.', 'not_found');
  return user;
}

/** The people of the resident's home. */
export const householdRoutes = [
  resident.get('/users', (call) => {
    const unit = ownUnit(call, call.query.get('unit_id') ?? '');
    return Object.values(call.world.state.users)
      .filter((user) => user.unit_id === unit.id && isResident(user))
      .map((user) => ({ id: user.id, name: fullName(user), email: user.email, username: user.login }));
  }),

  resident.post('/users', (call) => {
    const user = add(call);
    invite(call, user);
    return { id: user.id, email: user.email };
  }),

  resident.post('/units/:id/unassign', (call, id) => {
    ownUnit(call, id);
    delete housemate(call, textOf(call.body.user_id)).unit_id;
    return {};
  }),

  resident.post('/users/:id/send-confirmation', (call, id) => {
    invite(call, housemate(call, id));
    return {};
  }),
];
