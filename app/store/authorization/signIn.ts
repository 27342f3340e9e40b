import { api, ApiError, decodeIdToken } from '@core/api';
import type { AuthInfo } from '@core/api/types';
import { messages } from '@core/utils/messages';
import { authAction, type AuthActionOf } from './actions';
import { call, delay, put, type Routine } from '../effects';
import { underOverlay, underCancelableOverlay } from '../loading/workers';
import { answer } from '../message/answer';
import { redirectBottomSheetAction } from '../redirectBottomSheet/actions';
import { loginToProvider } from './providers';
import { UNMOUNT_MS } from './signOut';
import { saveAuthInfo } from './tokens';

function* explainingFailure(signIn: Routine<void>) {
  try {
    yield* call(signIn);
  } catch (error) {
    const isNotMigrated = error instanceof ApiError && error.errorCode === 'user_not_migrated';
    if (isNotMigrated) yield* put(redirectBottomSheetAction.showRedirectBotttomSheet(true));
    else yield* answer(messages.failedToLogin(error));
  }
}

/** The last step of a sign-in from the sign-in screens. `request` fetches the tokens. */
function* login(request: () => Promise<AuthInfo>) {
  yield* call(explainingFailure, () =>
    underCancelableOverlay(function* () {
      const info = yield* call(request);
      yield* call(saveAuthInfo, info);
    }),
  );
}

export function* loginEmail({ username, password, userId }: AuthActionOf<'loginEmail'>) {
  yield* call(login, () => api.loginEmail(username, password, userId));
}

/** Anybody can write a link, so the server has to confirm the token in it. */
export function* loginWithInfo({ info }: AuthActionOf<'loginWithInfo'>) {
  yield* call(login, async () => {
    if (!info.id) throw new Error('This sign-in link is incomplete.');
    await api.checkAuth(info.id_token);
    return info;
  });
}

export function* loginSocial({ provider }: AuthActionOf<'loginSocial'>) {
  const identity = yield* call(loginToProvider, provider);
  if (identity) yield* call(login, () => api.loginSocial(provider, identity));
}

/** Signs out the current account and signs in with `info`. `forgotten`: the old account was closed. */
export function* replaceSignIn(info: AuthInfo, forgotten?: 'account') {
  const profile = yield* call(decodeIdToken, info.id_token);
  yield* put(authAction.deauth(forgotten));
  yield* delay(UNMOUNT_MS);
  yield* put(authAction.saveAuth(profile, info));
}

/** Signs out only after the sign-in to the other account has succeeded: "Cancel" or a failure changes nothing. */
function* switchAccount(request: Routine<AuthInfo>) {
  const info = yield* underCancelableOverlay(request);
  if (info) yield* underOverlay(() => replaceSignIn(info));
}

/** Signs in with a one-time token. */
export function* loginWithSSO({ ssoToken }: AuthActionOf<'loginSSO'>) {
  yield* call(explainingFailure, () => switchAccount(() => call(api.loginToken, ssoToken)));
}

export function* loginAs({ userId }: AuthActionOf<'loginAs'>) {
  try {
    yield* call(switchAccount, function* () {
      const { token } = yield* call(api.loginAs, userId);
      if (!token) throw new Error('This account is not available right now.');
      return yield* call(api.loginToken, token);
    });
  } catch (error) {
    yield* answer(messages.failedToLogAs(error));
  }
}
