import type { Store } from 'redux';
import { followOtherTabs, secureStorage } from '@core/platform/secureStorage';
import { watchState } from '@core/store/watchState';
import { createLoggerWithTag } from '@core/services/logger';
import { sameId } from '@core/utils/sameId';
import { authAction } from '../authorization/actions';
import type { AuthorizationState, Tokens } from '../authorization/reducer';
import type { RootState } from '../state';

// The resident's tokens are stored apart from the rest of the state, with the id of the resident whose they are.
const KEY = 'tokens';

const log = createLoggerWithTag('Tokens');

async function readTokens(): Promise<Tokens> {
  return JSON.parse((await secureStorage.getItem(KEY)) ?? '{}');
}

function saveTokens({
  isAuth,
  id,
  token,
  refreshToken,
  sendbirdToken,
  paymentTokenInfo,
}: AuthorizationState) {
  const tokens: Tokens = { id, token, refreshToken, sendbirdToken, paymentTokenInfo };
  const saving = isAuth ? secureStorage.setItem(KEY, JSON.stringify(tokens)) : secureStorage.removeItem(KEY);
  saving.catch((error: unknown) => log('failed to store the tokens', error));
}

/** Whoever was signed in still is, if the tokens are there and belong to the same resident. */
export async function completeWithTokens(stored: Partial<RootState>): Promise<Partial<RootState>> {
  const { authorization } = stored;
  if (!authorization?.isAuth) return stored;
  const tokens = await readTokens();
  const isSignedIn = !!tokens.token && sameId(tokens.id, authorization.id);
  return { ...stored, authorization: isSignedIn ? { ...authorization, ...tokens } : { isAuth: false } };
}

/** What another tab of the browser has stored. A token can be renewed only once, and who signs out in one tab has signed out. */
async function readOtherTabs({ getState }: Store<RootState>) {
  const tokens = await readTokens();
  const { isAuth, id } = getState().authorization;
  if (!isAuth) return undefined;
  return tokens.token && sameId(tokens.id, id) ? authAction.takeTokens(tokens) : authAction.deauth();
}

/** Stores every change of the tokens from now on. */
export function keepTokens(store: Store<RootState>): void {
  const { authorization } = store.getState();
  if (!authorization.isAuth) saveTokens(authorization); // an iPhone keeps the tokens of an app that was deleted
  let isFollowing = false;
  watchState(
    store,
    (state) => state.authorization,
    (changed) => {
      if (!isFollowing) saveTokens(changed);
    },
  );
  // Stores nothing itself: by now the tokens may be newer, or those of another resident who has signed in there.
  followOtherTabs(KEY, async () => {
    const change = await readOtherTabs(store);
    if (!change) return;
    isFollowing = true;
    store.dispatch(change);
    isFollowing = false;
  });
}
