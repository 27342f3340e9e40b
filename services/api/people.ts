import { textOf } from '../http/body';
import { Refusal } from '../http/reply';
import type { UserCall } from '../http/routes';
import type { State } from '../state';
import type { Unit } from '../state/homes';
import type { User } from '../state/people';

export const fullName = ({ first_name, last_name }: Pick<User, 'first_name' | 'last_name'>) =>
  `${first_name} ${last_name}`.trim();

export function findUser(state: State, loginOrEmail: string): User | undefined {
  const wanted = loginOrEmail.trim().toLowerCase();
  return Object.values(state.users).find(({ email, login }) =>
    [email, login].some((name) => name.toLowerCase() === wanted),
  );
}

/** Residents read and change only what is theirs. */
export function ownRecord({ user }: UserCall, id: string): User {
  if (String(user.id) !== id) throw new Refusal(403, 'This is not your account.', 'forbidden');
  return user;
}

export function ownUnit({ user, world }: UserCall, id: string | number): Unit {
  const unit = world.state.units[id];
  if (!unit || unit.id !== user.unit_id) throw new Refusal(403, 'This is not your home.', 'forbidden');
  return unit;
}

/** Returns the e-mail address or login, unless somebody else signs in with it. */
export function freeLogin({ world }: UserCall, value: unknown, owner?: User): string {
  const wanted = textOf(value).trim();
  if (!wanted) throw new Refusal(422, 'An e-mail address or user name is missing.', 'blank');
  const holder = findUser(world.state, wanted);
  if (holder && holder !== owner) throw new Refusal(422, `${wanted} is already taken.`, 'taken');
  return wanted;
}
