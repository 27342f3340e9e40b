import { os } from '../platform/os';
import {
  startErrorReports,
  watchCrashes,
  type Breadcrumb,
  type ErrorReports,
  type ReportedUser,
  type ReportProcessor,
} from '../platform/errorReports';
import { log } from './logger';
import { sanitize } from '../utils/sanitize';

export type SentryConfig = { iosDsn: string; androidDsn: string; environment: string };

/** The reporting library is big: it loads after the first screen, or as soon as there is a failure to report. */
const LOAD_AFTER_MS = 3000;

type Call = (reports: ErrorReports) => void;
type Settings = { dsn: string; environment: string };

let settings: Settings | undefined;
let loading: Promise<void> | undefined;
let reports: ErrorReports | undefined;
let waiting: Call[] = [];

async function load({ dsn, environment }: Settings): Promise<void> {
  try {
    reports = await startErrorReports(dsn, environment);
    for (const call of waiting) call(reports);
  } catch (error) {
    settings = undefined;
    log('error reporting did not start', error);
  }
  waiting = [];
}

async function reportCrash(error: unknown): Promise<void> {
  sentry.captureException(error, {}, false);
  await loading;
  await reports?.flush();
}

function tell(call: Call): void {
  if (reports) call(reports);
  else if (settings) waiting.push(call);
}

export const sentry = {
  /** Without a DSN for this phone's system nothing is kept or sent. */
  configure({ iosDsn, androidDsn, environment }: SentryConfig): void {
    const given = { dsn: os === 'ios' ? iosDsn : androidDsn, environment };
    if (!given.dsn || settings) return;
    settings = given;
    watchCrashes(reportCrash);
    setTimeout(() => (loading ??= load(given)), LOAD_AFTER_MS);
  },

  isConfigured: (): boolean => settings !== undefined,

  setUser(id: string, email: string, username: string): void {
    const user: ReportedUser = { id, email, username };
    tell((service) => service.setUser(user));
  },

  setExtras(extras: Record<string, unknown>): void {
    tell((service) => service.setExtras(sanitize(extras)));
  },

  addBreadcrumb(breadcrumb: Breadcrumb): void {
    const timestamp = Date.now() / 1000;
    tell((service) => service.addBreadcrumb({ timestamp, ...breadcrumb }));
  },

  addEventProcessor(processor: ReportProcessor): void {
    tell((service) => service.addEventProcessor(processor));
  },

  captureException(error: unknown, extras: Record<string, unknown> = {}, asInfo = true): void {
    if (!settings) return log(error);
    log('reporting error to sentry');
    tell((service) => service.capture(error, extras, asInfo ? 'info' : 'error'));
    loading ??= load(settings);
  },
};
