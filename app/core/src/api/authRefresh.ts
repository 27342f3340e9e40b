import type { AxiosInstance, InternalAxiosRequestConfig } from 'axios';
import { createLoggerWithTag } from '@core/services/logger';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Authorised by the token of the payments service. */
    isPaymentRequest?: boolean;
    /** Already sent with a renewed token. If that is refused too, the request fails. */
    retryRequest?: boolean;
  }
}

export type RefreshTokenLogic = {
  /** Whether the token is the signed-in resident's, or was until it was renewed. */
  isOwn(token: string): boolean;
  getToken(isPaymentRequest?: boolean): string | undefined;
  /** The refresh that is under way for this sign-in. */
  getRefreshCall(): Promise<void> | undefined;
  /** Joins the refresh that is under way, or starts one. */
  refresh(): Promise<void>;
};

const log = createLoggerWithTag('TokenRefreshLogger');

/** Absent until the stored sign-in has been read. Until then a request with an expired token simply fails. */
let logic: RefreshTokenLogic | undefined;

export const setRefreshTokenLogic = (next: RefreshTokenLogic): void => void (logic = next);

/** Absent while nobody is signed in. */
export const getOwnToken = (isPaymentRequest?: boolean): string | undefined =>
  logic?.getToken(isPaymentRequest);

/**
 * Renews the resident's tokens now, or waits for a renewal that is running. If the server refuses, the resident is
 * signed out.
 */
export async function renewTokens(): Promise<void> {
  if (!logic) throw new Error('The stored sign-in has not been read back');
  await logic.refresh();
}

const bearer = (token = '') => `Bearer ${token}`;

/**
 * Only requests with the resident's own token can be sent again. Sign-in requests and partners don't use it, and a
 * request of one resident must not be sent with the token of the next one.
 */
function canBeRenewed({ headers, retryRequest }: InternalAxiosRequestConfig): boolean {
  const token = String(headers.Authorization ?? '').replace(/^Bearer\s*/, '');
  return token !== '' && !retryRequest && !!logic?.isOwn(token);
}

/**
 * Requests whose token has expired are sent once more with a new one. Those that are made during the refresh wait for
 * it. Requests without the resident's token are sent at once and unchanged.
 */
export function createAuthRefreshInterceptor(
  client: AxiosInstance,
  { statusCodes = [401] } = {},
): AxiosInstance {
  function withCurrentToken(request: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
    request.headers.Authorization = bearer(getOwnToken(request.isPaymentRequest));
    return request;
  }
  function renew(request: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
    request.retryRequest = true;
    return withCurrentToken(request);
  }

  /** Whether the refused token has been replaced since the request was sent, as happens with slow replies. */
  function wasRenewedSince({ headers, isPaymentRequest }: InternalAxiosRequestConfig): boolean {
    const token = getOwnToken(isPaymentRequest);
    return !!token && headers.Authorization !== bearer(token);
  }

  client.interceptors.request.use(async (request) => {
    if (!canBeRenewed(request)) return request;
    const refreshCall = logic?.getRefreshCall();
    if (!refreshCall) return withCurrentToken(request); // the token may have been renewed while a file was read
    await refreshCall;
    return renew(request);
  });

  client.interceptors.response.use(undefined, async (failure) => {
    const request: InternalAxiosRequestConfig | undefined = failure.config;
    const isExpired = statusCodes.includes(failure.response?.status);
    if (!request || !isExpired || !canBeRenewed(request)) throw failure;

    log('token refused', request.method, failure.response.status);
    if (!wasRenewedSince(request)) await logic?.refresh();
    return client.request(renew(request));
  });

  return client;
}
