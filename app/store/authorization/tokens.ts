import { api, ApiError, decodeIdToken } from '@core/api';
import type { AuthInfo } from '@core/api/types';
import { authAction } from './actions';
import { authSelector } from './selectors';
import { call, put, select } from '../effects';
import { messageBar } from '../message/messageBar';

/** Signs in with the server's answer. Fails when nobody can read who it is for. */
export function* saveAuthInfo(info: AuthInfo) {
  const profile = yield* call(decodeIdToken, info.id_token);
  // Whoever came in another way meanwhile stays: this resident would find the other one's data.
  if (yield* select(authSelector.getIsAuth)) return;
  yield* call(messageBar.hideMessage); // what was wrong with the form no longer is
  yield* put(authAction.saveAuth(profile, info));
}

/** Joins the renewal that requests may have started. Only a refusal signs the resident out. */
export function* refreshToken() {
  try {
    yield* call(api.renewTokens);
  } catch {
    // Without a reply the next request tries again.
  }
}

/** The ping renews an expired token by itself, so it is refused only when the new one is no good either. */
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
