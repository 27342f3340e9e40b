import { withoutSecrets } from '../utils/secrets';

export type ReportLevel = 'info' | 'error';
export type ReportedUser = { id: string; email: string; username: string };
export type Breadcrumb = {
  category?: string;
  message?: string;
  data?: Record<string, unknown>;
  timestamp?: number;
};
/** The part of a report to which the app may add something before it is sent. */
export type Report = { extra?: Record<string, unknown> };
export type ReportProcessor = <R extends Report>(report: R) => R;

export type ErrorReports = {
  setUser(user: ReportedUser): void;
  setExtras(extras: Record<string, unknown>): void;
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  addEventProcessor(processor: ReportProcessor): void;
  capture(error: unknown, extras: Record<string, unknown>, level: ReportLevel): void;
  /** Resolves when all captured reports have been sent or have failed. */
  flush(): Promise<unknown>;
};

const FLUSH_MS = 2000;

/** The library detects crashes by itself, but only once it is loaded. */
let isLibraryWatching = false;

/** Reports uncaught errors. They end the app, so it waits until the report is sent. */
export function watchCrashes(report: (error: unknown) => Promise<unknown>): void {
  const end = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    if (isLibraryWatching) end(error, isFatal);
    else void report(error).finally(() => end(error, isFatal));
  });
}

export async function startErrorReports(dsn: string, environment: string): Promise<ErrorReports> {
  const Sentry = await import('@sentry/react-native');
  Sentry.init({
    dsn,
    environment,
    enableNative: false,
    beforeSend: ({ message, exception, breadcrumbs, extra, request, ...rest }) => ({
      ...rest,
      ...withoutSecrets({ message, exception, breadcrumbs, extra, request }),
    }),
  });
  isLibraryWatching = true;
  return {
    setUser: Sentry.setUser,
    setExtras: Sentry.setExtras,
    addBreadcrumb: Sentry.addBreadcrumb,
    addEventProcessor: (processor) => Sentry.addEventProcessor(processor),
    capture: (error, extra, level) => void Sentry.captureException(error, { extra, level }),
    flush: async () => Sentry.getClient()?.flush(FLUSH_MS),
  };
}
