import { api } from '@core/api';
import { messages } from '@core/utils/messages';
import { object } from '@core/utils/object';
import { edit } from '../edits/edit';
import { call, select } from '../effects';
import { authAction, type AuthActionOf, type OwnClaims } from './actions';
import { authSelector } from './selectors';

type Claim = keyof OwnClaims;

const pick = (record: OwnClaims, claims: readonly Claim[]): OwnClaims =>
  Object.fromEntries(claims.map((claim) => [claim, record[claim]]));

/** Sends only the values that have changed, and stores them as the server returns them. */
export function* updateUser({ attributes }: AuthActionOf<'updateUser'>) {
  const userId = yield* select(authSelector.getUserId);
  const shown = yield* select(authSelector.getProfile);
  const changed = (Object.keys(attributes) as Claim[]).filter(
    (claim) => attributes[claim] && attributes[claim] !== shown[claim],
  );
  if (changed.length === 0) return;
  const changes = pick(attributes, changed);
  yield* edit(authAction.updateUserOptimistic(changes), {
    thing: 'profile',
    ask: () => call(api.updateUser, userId, changes),
    save: (stored) =>
      authAction.updateUserSuccess(pick({ ...changes, ...object.removeFalsyValues(stored) }, changed)),
    *verify() {
      const stored = yield* call(api.getUser, userId);
      return changed.every((claim) => stored[claim] === changes[claim]);
    },
    explain: messages.failedToUpdateProfile,
  });
}
