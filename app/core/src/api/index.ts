import { amenities } from './amenities';
import { createAuthRefreshInterceptor, type RefreshTokenLogic } from './authRefresh';
import { checklist } from './checklist';
import { chat, community } from './community';
import { configure, createHeaders } from './configuration';
import { devices } from './devices';
import { httpClient } from './http';
import { payments } from './payments';
import { property } from './property';
import { registrations } from './registrations';
import { signIn, unAuthPost } from './signIn';
import { units } from './units';
import { users } from './users';
import { workOrders } from './workOrders';

export { ApiError } from './apiError';
export { PaymentsError } from './payments';
export { decodeIdToken } from './idToken';
/** For partners, with the headers that they ask for. Our own services have operations. */
export { get, post } from './http';

let refreshTokenLogic: RefreshTokenLogic | undefined;

/**
 * Every request of the app to our services. An operation gives the body of the reply (the lists that come in pages
 * with their headers) or fails with an `ApiError`.
 */
export const api = {
  configure,
  createHeaders,
  unAuthPost,
  payments,

  /** When the stored sign-in has been read back. Until then an expired token is an ordinary failure. */
  setRefreshTokenLogic(logic: RefreshTokenLogic): void {
    refreshTokenLogic = logic;
    // A store that was built anew, as in tests, takes the place of the one before.
    httpClient.interceptors.request.clear();
    httpClient.interceptors.response.clear();
    createAuthRefreshInterceptor(httpClient, logic);
  },
  /** Renews the resident's tokens now, together with the requests that ask for it. Signs out when that is refused. */
  async renewTokens(): Promise<void> {
    if (!refreshTokenLogic) throw new Error('The stored sign-in has not been read back');
    await refreshTokenLogic.refresh();
  },

  ...signIn,
  ...users,
  ...units,
  ...devices,
  ...property,
  ...registrations,
  ...workOrders,
  ...checklist,
  ...amenities,
  ...community,
  ...chat,
};
