import type { Action, Store } from 'redux';
import { api } from '@core/api';
import { ApiError } from '@core/api/apiError';
import type { RefreshTokenLogic } from '@core/api/authRefresh';
import { decodeIdToken } from '@core/api/idToken';
import type { AuthInfo, IdTokenProfile } from '@core/api/types';
import { createLoggerWithTag } from './logger';

type Selectors<State> = Record<
  'getToken' | 'getPaymentToken' | 'getRefreshToken',
  (state: State) => string | undefined
>;
type Actions = {
  saveAuth(profile: IdTokenProfile, info: AuthInfo): Action;
  refreshTokenSuccess(): Action;
  deauth(): Action;
};

const log = createLoggerWithTag('TokenRefreshLogger');

/** No reply or a server in trouble says nothing about the token. An answer that nobody can read does. */
const isRefusal = (error: unknown): boolean =>
  !(error instanceof ApiError) ||
  (error.statusCode !== undefined && error.statusCode >= 400 && error.statusCode < 500);

async function requestAuth(refreshToken: string | undefined) {
  const info = await api.refreshToken(refreshToken);
  return { info, profile: decodeIdToken(info.id_token) };
}

/** Renews the tokens in the store. However many requests find theirs expired, there is one call for all of them. */
export function createRefreshTokenLogic<State>(
  store: Pick<Store<State>, 'getState' | 'dispatch'>,
  select: Selectors<State>,
  action: Actions,
): RefreshTokenLogic {
  // Told by its refresh token: when the store holds another than the one that the last refresh gave, somebody
  // has signed out or in.
  let signIn = { number: 0, refreshToken: select.getRefreshToken(store.getState()) };
  let refreshCall: { signIn: typeof signIn; done: Promise<void> } | undefined;

  function getSignIn() {
    const refreshToken = select.getRefreshToken(store.getState());
    if (refreshToken !== signIn.refreshToken) signIn = { number: signIn.number + 1, refreshToken };
    return signIn;
  }

  async function renew(renewed: typeof signIn): Promise<void> {
    const { info, profile } = await requestAuth(renewed.refreshToken).catch((error: unknown) => {
      log('Failed to refresh token.', String(error));
      if (getSignIn() === renewed && isRefusal(error)) store.dispatch(action.deauth());
      throw error;
    });
    if (getSignIn() !== renewed) throw new Error('The resident has signed out meanwhile');
    renewed.refreshToken = info.refresh_token;
    store.dispatch(action.saveAuth(profile, info));
    store.dispatch(action.refreshTokenSuccess());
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
    getSignIn: () => getSignIn().number,
    getToken: (isPaymentRequest) =>
      select[isPaymentRequest ? 'getPaymentToken' : 'getToken'](store.getState()),
    getRefreshCall,
    refresh: () => getRefreshCall() ?? startRefresh(),
  };
}
