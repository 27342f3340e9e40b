import { api } from '@core/api';
import type { IdTokenProfile } from '@core/api/types';
import { errorMessage, messages } from '@core/utils/messages';
import { authAction, type AuthActionOf } from './actions';
import { authSelector } from './selectors';
import { call, put, select } from '../effects';
import { messageAction } from '../message/actions';

type Claim = keyof IdTokenProfile;

const pick = (profile: IdTokenProfile, claims: readonly Claim[]): Partial<IdTokenProfile> =>
  Object.fromEntries(claims.map((claim) => [claim, profile[claim]]));

/** Changes the signed-in resident's claims at once, and back again when the server refuses. */
export function* updateUser({ attributes }: AuthActionOf<'updateUser'>) {
  const profile = yield* select(authSelector.getProfile);
  const claims = (Object.keys(attributes) as Claim[]).filter(
    (claim) => attributes[claim] && attributes[claim] !== profile[claim],
  );
  if (claims.length === 0) return;
  const changes = pick(attributes, claims);
  const userId = yield* select(authSelector.getUserId);
  yield* put(authAction.updateUserOptimistic(changes));
  try {
    const stored: IdTokenProfile = yield* call(api.updateUser, userId, changes);
    yield* put(
      authAction.updateUserSuccess(
        pick(
          stored,
          claims.filter((claim) => stored[claim]),
        ),
      ),
    );
  } catch (error) {
    yield* put(messageAction.showMessage(messages.failedToUpdateProfile(error)));
    yield* put(authAction.updateUserError(errorMessage(error), pick(profile, claims)));
  }
}
