import type { Store } from 'redux';
import { api } from '@core/api';
import { ApiError } from '@core/api/apiError';
import type { RefreshTokenLogic } from '@core/api/authRefresh';
import { decodeIdToken } from '@core/api/idToken';
import type { AuthInfo, Id, IdTokenProfile } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { sameId } from '@core/utils/sameId';
import type { RootState } from '../state';
import { loadingAction } from '../loading/actions';
import { authAction } from './actions';
import { authSelector } from './selectors';
import { UNMOUNT_MS } from './signOut';

const log = createLoggerWithTag('TokenRefreshLogger');

const TIMEOUT = 408;
const TOO_MANY_REQUESTS = 429;
/**
 * A refresh token works only once. When two browser tabs use it at the same time, the refused one waits this long for
 * the other's new tokens.
 */
const OTHER_TAB_MS = 1000;

/**
 * Whether the refresh token no longer works. A missing reply, a busy server or a firewall doesn't prove that, but a new
 * token that can't be decoded counts as a refusal.
 */
function isRefusal(error: unknown): boolean {
  if (!(error instanceof ApiError)) return true;
  const { statusCode = 0, isExplained } = error;
  if (statusCode === 400 || statusCode === 401) return true;
  return !!isExplained && statusCode < 500 && statusCode !== TIMEOUT && statusCode !== TOO_MANY_REQUESTS;
}

type Answer = { info: AuthInfo; profile: IdTokenProfile };

async function requestAuth(refreshToken: string | undefined): Promise<Answer> {
  const info = await api.refreshToken(refreshToken);
  if (!info.id_token) throw new ApiError('Something else came in place of the tokens');
  return { info, profile: decodeIdToken(info.id_token) };
}

/** Renews the tokens in the store, with one call for all requests that find theirs expired. */
export function createRefreshTokenLogic(store: Store<RootState>): RefreshTokenLogic {
  /** `tokens` are all that the resident has had since signing in, because requests may still carry an older one. */
  type SignIn = { id: Id | undefined; tokens: Set<string | undefined> };
  let signIn: SignIn = { id: undefined, tokens: new Set() };
  let refreshCall: { signIn: SignIn; done: Promise<void> } | undefined;

  function getSignIn(): SignIn {
    const state = store.getState();
    const id = authSelector.getUserId(state);
    if (!sameId(id, signIn.id)) signIn = { id, tokens: new Set() };
    signIn.tokens.add(authSelector.getToken(state)).add(authSelector.getPaymentToken(state));
    return signIn;
  }

  /**
   * When the resident's home has changed, nothing of the old one may remain, least of all access to its doors. So the
   * resident is signed out and in again, even if there is no new home.
   */
  async function takeOver({ info, profile }: Answer): Promise<void> {
    const home = authSelector.getUnitId(store.getState());
    const newHome = profile.units?.[0];
    if (home === undefined || sameId(home, newHome)) {
      store.dispatch(authAction.saveAuth(profile, info));
      return;
    }
    store.dispatch(loadingAction.showOverlayLoading());
    store.dispatch(authAction.deauth());
    await new Promise((unmounted) => setTimeout(unmounted, UNMOUNT_MS));
    store.dispatch(authAction.saveAuth(profile, info));
    store.dispatch(loadingAction.hideOverlayLoading());
  }

  async function renew(renewed: SignIn): Promise<void> {
    const getRefreshToken = () => authSelector.getRefreshToken(store.getState());
    const refreshToken = getRefreshToken();
    const isCurrent = () => getRefreshToken() === refreshToken;
    try {
      const answer = await requestAuth(refreshToken);
      if (isCurrent()) {
        await takeOver(answer);
        store.dispatch(authAction.refreshTokenSuccess());
      }
    } catch (error) {
      log('Failed to refresh token.', String(error));
      if (isRefusal(error)) await new Promise((goOn) => setTimeout(goOn, OTHER_TAB_MS));
      if (isCurrent()) {
        if (isRefusal(error)) store.dispatch(authAction.deauth());
        throw error;
      }
    }
    if (getSignIn() !== renewed) throw new Error('The resident has signed out meanwhile');
  }

  function getRefreshCall(): Promise<void> | undefined {
    return refreshCall?.signIn === getSignIn() ? refreshCall.done : undefined;
  }

  function startRefresh(): Promise<void> {
    const renewed = getSignIn();
    const done = renew(renewed).finally(() => {
      if (refreshCall?.done === done) refreshCall = undefined;
    });
    refreshCall = { signIn: renewed, done };
    return done;
  }

  return {
    isOwn: (token) => getSignIn().tokens.has(token),
    getToken: (isPaymentRequest) =>
      authSelector[isPaymentRequest ? 'getPaymentToken' : 'getToken'](store.getState()),
    getRefreshCall,
    refresh: () => getRefreshCall() ?? startRefresh(),
  };
}
