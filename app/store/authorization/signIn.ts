import { api, ApiError, decodeIdToken } from '@core/api';
import type { AuthInfo } from '@core/api/types';
import { messages } from '@core/utils/messages';
import { authAction, type AuthActionOf } from './actions';
import { call, delay, put, type Routine } from '../effects';
import { underOverlay, underCancelableOverlay } from '../loading/workers';
import { messageAction } from '../message/actions';
import { redirectBottomSheetAction } from '../redirectBottomSheet/actions';
import { loginToProvider } from './providers';
import { UNMOUNT_MS } from './signOut';
import { saveAuthInfo } from './tokens';

function* explainingFailure(signIn: Routine<void>) {
  try {
    yield* call(signIn);
  } catch (error) {
    const isNotMigrated = error instanceof ApiError && error.errorCode === 'user_not_migrated';
    yield* put(
      isNotMigrated
        ? redirectBottomSheetAction.showRedirectBotttomSheet(true)
        : messageAction.showMessage(messages.failedToLogin(error)),
    );
  }
}

/** The last step of a sign-in from the sign-in screens: `request` fetches the answer that signs in. */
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
  const answer = yield* call(loginToProvider, provider);
  if (answer) yield* call(login, () => api.loginSocial(provider, answer));
}

/** The token's resident takes the place of whoever is signed in. */
export function* loginWithSSO({ ssoToken }: AuthActionOf<'loginSSO'>) {
  yield* call(explainingFailure, () => underOverlay(() => switchAccount(ssoToken)));
}

/** Signs out only once the sign-in to the other account has succeeded. */
export function* switchAccount(loginToken: string, isClosed = false) {
  const info = yield* call(api.loginToken, loginToken);
  const profile = yield* call(decodeIdToken, info.id_token);
  yield* put(authAction.deauth(isClosed ? 'account' : undefined));
  yield* delay(UNMOUNT_MS);
  yield* put(authAction.saveAuth(profile, info));
}

export function* loginAs({ userId }: AuthActionOf<'loginAs'>) {
  try {
    yield* underOverlay(function* () {
      const { token } = yield* call(api.loginAs, userId);
      if (!token) throw new Error('This account is not available right now.');
      yield* call(switchAccount, token);
    });
  } catch (error) {
    yield* put(messageAction.showMessage(messages.failedToLogAs(error)));
  }
}
