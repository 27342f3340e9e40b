import { api, ApiError, decodeIdToken } from '@core/api';
import type { AuthInfo } from '@core/api/types';
import { authAction } from './actions';
import { authSelector } from './selectors';
import { call, put, select } from '../effects';

/** Signs in with the server's answer. Fails when its id token can't be decoded. */
export function* saveAuthInfo(info: AuthInfo) {
  const profile = yield* call(decodeIdToken, info.id_token);
  // Another sign-in may have finished meanwhile: replacing it would mix the data of two residents.
  if (yield* select(authSelector.getIsAuth)) return;
  yield* put(authAction.saveAuth(profile, info));
}

/** Renews the tokens, or waits if a request is already doing so. Only a refusal signs the resident out. */
export function* refreshToken() {
  try {
    yield* call(api.renewTokens);
  } catch {
    // Without a reply the next request tries again.
  }
}

/** The ping renews an expired token by itself, so a 401 means that the new one was refused as well. */
function* isTokenExpired() {
  try {
    yield* call(api.checkAuth);
    return false;
  } catch (error) {
    return error instanceof ApiError && error.statusCode === 401;
  }
}

export function* checkToken() {
  if (yield* call(isTokenExpired)) yield* call(refreshToken);
}
