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
/** For partners: `get(partner(url, headers))`. Our own services have operations. */
export { partner } from './address';
export { get, post } from './http';

/**
 * The app's requests to our services; those of the payments are in `./payments`. An operation gives the body of the reply (the lists that come in pages
 * with their headers) or fails with an `ApiError`.
 */
export const api = {
  configure,
  createHeaders,
  unAuthPost,

  /** When the stored sign-in has been read back. Until then an expired token is an ordinary failure. */
  setRefreshTokenLogic,
  renewTokens,
  /** Loads what the first request would have to wait for. */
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
