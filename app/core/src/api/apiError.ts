import type { AxiosError } from 'axios';
import { sentry } from '@core/services/sentry';
import { createLoggerWithTag } from '@core/services/logger';
import { hideSecrets } from '@core/utils/secrets';

const log = createLoggerWithTag('ApiLogger');

type Reply = { url?: string; statusCode?: number; errorCode?: string; isExplained?: boolean };

/** The form in which every failed request reaches its caller. Its text reads "Error: " and the message. */
export class ApiError extends Error {
  /** Of the request that was answered, without secrets. */
  readonly url?: string;
  readonly statusCode?: number;
  /** The server's name for what went wrong. */
  readonly errorCode?: string;
  /** The service itself says why it refuses. A firewall or a gateway that answers in its place doesn't. */
  readonly isExplained?: boolean;

  constructor(message: string, { url, statusCode, errorCode, isExplained }: Reply = {}) {
    super(message);
    if (url) this.url = url;
    if (statusCode) this.statusCode = statusCode;
    if (errorCode) this.errorCode = errorCode;
    if (isExplained) this.isExplained = true;
  }
}

export type GraphQLFailure = {
  message?: string;
  path?: string[];
  extensions?: { langKey?: string; details?: unknown };
};

/** The payments service answered that it couldn't: `extensions.langKey` says why. */
export class PaymentsError extends Error {
  readonly path: string;
  readonly extensions: NonNullable<GraphQLFailure['extensions']>;

  constructor({ message, path, extensions }: GraphQLFailure) {
    super(message || 'Unknown error');
    this.path = path?.[0] ?? '';
    this.extensions = extensions ?? {};
  }
}

/**
 * The server may have done what it was asked: only its answer got lost, or the end of it. A refusal has a reason: a status
 * of its own or, from the payments service, a `langKey`.
 */
export function isUncertain(error: unknown): boolean {
  if (error instanceof PaymentsError) return !error.extensions.langKey;
  return (
    error instanceof ApiError && !(error.statusCode && error.statusCode >= 400 && error.statusCode < 500)
  );
}

/** Payments and messages never get more: `timeAtWork` depends on it. */
export const LONGEST_REQUEST_MS = 50_000;

/**
 * How long a request without an answer may still be at work, in milliseconds: no longer than the client itself would have
 * waited. The clock may have been put back since it left.
 */
export const timeAtWork = (leftAt: number): number =>
  Math.max(0, LONGEST_REQUEST_MS - Math.abs(Date.now() - leftAt));

type ErrorBody = { friendly_error?: string; error_code?: string } | string | null | undefined;

/** Checks the flag itself: `isAxiosError` would load the whole client. */
const isFromClient = (failure: unknown): failure is AxiosError<ErrorBody> =>
  (failure as AxiosError | undefined)?.isAxiosError === true;

/** For an answer without a text of the service, which often comes from what stands in front of it. */
function explainStatus(status: number): string {
  if (status >= 500 || status === 429) return 'The service is having trouble. Please try again later.';
  if (status === 408) return 'This took too long to send. Please try again.';
  if (status === 413) return 'This is too big to send. Please try a smaller photo or file.';
  return 'The service refused this.';
}

function toApiError(failure: unknown): ApiError {
  if (!isFromClient(failure) || !failure.request) return new ApiError('Something went wrong');
  if (!failure.response) return new ApiError('Network error');
  const { data, status } = failure.response;
  const { friendly_error, error_code } = (typeof data === 'object' && data) || {};
  return new ApiError(friendly_error || explainStatus(status), {
    url: hideSecrets(failure.config?.url ?? ''),
    statusCode: status,
    errorCode: error_code,
    isExplained: !!(friendly_error || error_code),
  });
}

/** Reports a failed request, and fails with the error for its caller. */
export async function handleError(failure: unknown): Promise<never> {
  const error = toApiError(failure);
  const { url, statusCode } = error;
  log(error.message, url, statusCode);
  sentry.captureException(error, { url, statusCode });
  throw error;
}
