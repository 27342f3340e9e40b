import { create } from 'axios';
import { LONGEST_REQUEST_MS } from './apiError';
import { createAuthRefreshInterceptor } from './authRefresh';

/** Sends a request again after a token refresh and never else: a payment must not be made twice. */
export const httpClient = createAuthRefreshInterceptor(create({ timeout: LONGEST_REQUEST_MS }));
