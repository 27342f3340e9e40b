import type { Store } from 'redux';
import { followOtherTabs, secureStorage } from '@core/platform/secureStorage';
import { watchState } from '@core/store/watchState';
import { createLoggerWithTag } from '@core/services/logger';
import { sameId } from '@core/utils/sameId';
import { authAction, type Tokens } from '@/store/authorization/actions';
import type { AuthorizationState } from '@/store/authorization/reducer';
import { UNMOUNT_MS } from '@/store/authorization/signOut';
import type { RootState } from '@/store/state';

// The tokens are kept in the phone's secure storage, apart from the rest of the state, with the id of their resident.
const KEY = 'tokens';

const log = createLoggerWithTag('Tokens');

/** What "Log out" leaves in place of the tokens. A sign-in that ended by itself leaves an empty record. */
const LOGGED_OUT = 'logged out';

/**
 * A phone may have lost the tokens, for example when it was restored from a backup. The resident then has to sign in
 * again. That is no "Log out", so nothing is deleted.
 */
async function readTokens(): Promise<Tokens | typeof LOGGED_OUT> {
  try {
    return JSON.parse((await secureStorage.getItem(KEY)) ?? '{}');
  } catch (error) {
    log('failed to read the tokens', error);
    return {};
  }
}

function saveTokens(authorization: AuthorizationState) {
  const { isAuth, hasExpired, id, token, refreshToken, sendbirdToken, paymentTokenInfo } = authorization;
  const tokens: Tokens = { id, token, refreshToken, sendbirdToken, paymentTokenInfo };
  secureStorage
    .setItem(KEY, JSON.stringify(isAuth || hasExpired ? tokens : LOGGED_OUT))
    .catch((error: unknown) => {
      if (isAuth) throw error;
      return secureStorage.removeItem(KEY); // a full phone can still delete, so that nobody stays signed in
    })
    .catch((error: unknown) => log('failed to store the tokens', error));
}

/** Restores the sign-in if the stored tokens belong to the stored resident; otherwise nobody is signed in. */
export async function completeWithTokens(stored: Partial<RootState>): Promise<Partial<RootState>> {
  const { authorization } = stored;
  if (!authorization?.isAuth) return stored;
  const tokens = await readTokens();
  if (tokens === LOGGED_OUT) return { ...stored, authorization: { isAuth: false } };
  const isSignedIn = !!tokens.token && sameId(tokens.id, authorization.id);
  return {
    ...stored,
    authorization: isSignedIn ? { ...authorization, ...tokens } : { isAuth: false, hasExpired: true },
  };
}

/** Follows other tabs of the browser: a refresh token works only once, and a sign-out in one tab holds for all. */
async function readOtherTabs({ getState }: Store<RootState>) {
  let tokens = await readTokens();
  if (tokens !== LOGGED_OUT && !tokens.token) {
    await new Promise((goOn) => setTimeout(goOn, 2 * UNMOUNT_MS)); // the other tab may be signing in to the new home
    tokens = await readTokens();
  }
  const { isAuth, id } = getState().authorization;
  if (!isAuth) return undefined;
  if (tokens === LOGGED_OUT) return authAction.deauth('everything');
  return tokens.token && sameId(tokens.id, id) ? authAction.takeTokens(tokens) : authAction.deauth();
}

/** Stores every change of the tokens from now on. */
export function keepTokens(store: Store<RootState>): void {
  const { authorization } = store.getState();
  if (!authorization.isAuth) saveTokens(authorization); // an iPhone keeps them after the app was deleted
  let isFollowing = false;
  watchState(
    store,
    (state) => state.authorization,
    (changed) => {
      if (!isFollowing) saveTokens(changed);
    },
  );
  // Doesn't write the tokens back: the other tab may have newer ones by now, or another resident's.
  followOtherTabs(KEY, async () => {
    const change = await readOtherTabs(store);
    if (!change) return;
    isFollowing = true;
    store.dispatch(change);
    isFollowing = false;
  });
}
