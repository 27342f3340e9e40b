import { api, ApiError } from '@core/api';
import type { AuthInfo } from '@core/api/types';
import { messages } from '@core/utils/messages';
import { authAction, type AuthActionOf } from './actions';
import { call, put } from '../effects';
import { underOverlay } from '../loading/workers';
import { messageAction } from '../message/actions';
import { redirectBottomSheetAction } from '../redirectBottomSheet/actions';
import { loginToProvider } from './providers';
import { saveAuthInfo } from './tokens';

/** What every way in ends with: `request` fetches the answer that signs in. */
function* login(request: () => Promise<AuthInfo>) {
  try {
    yield* underOverlay(function* () {
      const info = yield* call(request);
      yield* call(saveAuthInfo, info);
    });
  } catch (error) {
    const isNotMigrated = error instanceof ApiError && error.errorCode === 'user_not_migrated';
    yield* put(
      isNotMigrated
        ? redirectBottomSheetAction.showRedirectBotttomSheet(true)
        : messageAction.showMessage(messages.failedToLogin(error)),
    );
  }
}

export function* loginEmail({ username, password, userId }: AuthActionOf<'loginEmail'>) {
  yield* call(login, () => api.loginEmail(username, password, userId));
}

/** Anybody can write a link: its answer counts only when the server knows the token in it. */
export function* loginWithInfo({ info }: AuthActionOf<'loginWithInfo'>) {
  yield* call(login, async () => {
    await api.checkAuth(info.id_token);
    return info;
  });
}

export function* loginSocial({ provider }: AuthActionOf<'loginSocial'>) {
  const answer = yield* call(loginToProvider, provider);
  if (answer) yield* call(login, () => api.loginSocial(provider, answer));
}

/** Also on the way to a linked account, so whoever is signed in leaves first. */
export function* loginWithSSO({ ssoToken }: AuthActionOf<'loginSSO'>) {
  yield* put(authAction.deauth());
  yield* call(login, () => api.loginToken(ssoToken));
}

export function* loginAs({ userId }: AuthActionOf<'loginAs'>) {
  try {
    const answer = yield* underOverlay(() => call(api.loginAs, userId));
    yield* put(authAction.loginSSO(answer.token));
  } catch (error) {
    yield* put(messageAction.showMessage(messages.failedToLogAs(error)));
  }
}
