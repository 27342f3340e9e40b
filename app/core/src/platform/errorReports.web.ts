import { withoutSecrets } from '../utils/secrets';
import type { Breadcrumb, ErrorReports, ReportedUser, ReportProcessor } from './errorReports';
import { createLocalOutbox } from './localOutbox';

const BREADCRUMBS_KEPT = 100;

/** Reports uncaught errors. React passes those of rendering on to the browser. */
export function watchCrashes(report: (error: unknown) => Promise<unknown>): void {
  globalThis.addEventListener?.('error', ({ error }) => error && void report(error));
  globalThis.addEventListener?.('unhandledrejection', ({ reason }) => void report(reason));
}

/** The local services take the reports as records `{message, stack, level, environment, user, extra, breadcrumbs}`. */
export async function startErrorReports(_dsn: string, environment: string): Promise<ErrorReports> {
  const send = createLocalOutbox('errors');
  const processors: ReportProcessor[] = [];
  let user: ReportedUser | undefined;
  let shared: Record<string, unknown> = {};
  let breadcrumbs: Breadcrumb[] = [];

  return {
    setUser: (next) => void (user = next),
    setExtras: (extras) => void (shared = { ...shared, ...extras }),
    addBreadcrumb: (breadcrumb) => void (breadcrumbs = [...breadcrumbs, breadcrumb].slice(-BREADCRUMBS_KEPT)),
    addEventProcessor: (processor) => void processors.push(processor),
    capture(error, extras, level) {
      const message = String(error);
      const stack = error instanceof Error ? error.stack : undefined;
      const extra = { ...shared, ...extras };
      const report = { message, stack, level, environment, user, extra, breadcrumbs };
      send(withoutSecrets(processors.reduce((processed, process) => process(processed), report)));
    },
    flush: async () => undefined, // the outbox sends everything by itself
  };
}
