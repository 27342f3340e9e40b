import type { AxiosError } from 'axios';
import { sentry } from '@core/services/sentry';
import { createLoggerWithTag } from '@core/services/logger';
import { hideSecrets } from '@core/utils/secrets';

const log = createLoggerWithTag('ApiLogger');

type Reply = { url?: string; statusCode?: number; errorCode?: string; isExplained?: boolean };

/** The error of every failed request. As a text it is "Error: " and the message. */
export class ApiError extends Error {
  /** The address of the request, without secrets. Absent if there was no answer. */
  readonly url?: string;
  readonly statusCode?: number;
  /** The server's name for what went wrong. */
  readonly errorCode?: string;
  /** Whether the service itself gave the reason. A firewall or gateway that answers in its place doesn't. */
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

/** An error that the payments service answered with. `extensions.langKey` is the reason. */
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
 * Whether the server may have carried out a failed request, for example because only the answer got lost. It hasn't if
 * it refused the request: with a 4xx status or, from the payments service, with a `langKey`.
 */
export function isUncertain(error: unknown): boolean {
  if (error instanceof PaymentsError) return !error.extensions.langKey;
  return (
    error instanceof ApiError && !(error.statusCode && error.statusCode >= 400 && error.statusCode < 500)
  );
}

/** The timeout of requests. Payments and messages must not have a longer one, because `timeAtWork` relies on it. */
export const LONGEST_REQUEST_MS = 50_000;

/**
 * For how many more milliseconds the server may be working on a request without an answer. Never more than the timeout,
 * even if the phone's clock was set back since the request was sent.
 */
export const timeAtWork = (leftAt: number): number =>
  Math.max(0, LONGEST_REQUEST_MS - Math.abs(Date.now() - leftAt));

type ErrorBody = { friendly_error?: string; error_code?: string } | string | null | undefined;

/** Checks the flag itself: `isAxiosError` would load the whole client. */
const isFromClient = (failure: unknown): failure is AxiosError<ErrorBody> =>
  (failure as AxiosError | undefined)?.isAxiosError === true;

/** For an answer without a message of the service. Such answers often come from a gateway in front of it. */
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

/** Reports a failed request and throws its `ApiError`. */
export async function handleError(failure: unknown): Promise<never> {
  const error = toApiError(failure);
  const { url, statusCode } = error;
  log(error.message, url, statusCode);
  sentry.captureException(error, { url, statusCode });
  throw error;
}
