import { amenities } from './amenities';
import { renewTokens, setRefreshTokenLogic } from './authRefresh';
import { checklist } from './checklist';
import { chat, community } from './community';
import { configure, createHeaders } from './configuration';
import { devices } from './devices';
import { loadClient } from './http';
import { paymentAccount } from './payments/account';
import { property } from './property';
import { registrations } from './registrations';
import { signIn, unAuthPost } from './signIn';
import { units } from './units';
import { users } from './users';
import { workOrders } from './workOrders';

export { ApiError, isUncertain, PaymentsError, timeAtWork } from './apiError';
export { decodeIdToken } from './idToken';
/** For requests to partners: `get(schema, partner(url, headers))`. Those to our own services are in `api`. */
export { partner } from './address';
export { get, post } from './http';

/**
 * The app's requests to our services. Those of the payments are in `./payments`. Each resolves to the response body
 * (for lists that come in pages together with the headers) or fails with an `ApiError`.
 */
export const api = {
  configure,
  createHeaders,
  unAuthPost,

  /** Call it once the stored sign-in has been read. Until then a request with an expired token simply fails. */
  setRefreshTokenLogic,
  renewTokens,
  /** Loads the HTTP client, so that the first request doesn't have to wait for it. */
  prepare: async () => void (await loadClient()),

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
  ...paymentAccount,
};
