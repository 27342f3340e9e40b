import { create } from 'axios';
import { createAuthRefreshInterceptor } from './authRefresh';

/** Sends a request again after a token refresh and never else: a payment must not be made twice. */
export const httpClient = createAuthRefreshInterceptor(create({ timeout: 50_000 }));
