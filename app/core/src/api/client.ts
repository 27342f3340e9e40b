import { create } from 'axios';
import { LONGEST_REQUEST_MS } from './apiError';
import { createAuthRefreshInterceptor } from './authRefresh';

/** Repeats a request only after a token refresh, because a payment must not be made twice. */
export const httpClient = createAuthRefreshInterceptor(create({ timeout: LONGEST_REQUEST_MS }));
