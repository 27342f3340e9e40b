import { isRecord } from '../http/body';

const LINES = 6;

const firstLines = (text: unknown) =>
  typeof text === 'string' ? text.trim().split('\n').slice(0, LINES) : [];

/** What failed, where, and for a worker the workers that had called it. */
function describe({ message, stack, extra }: Record<string, unknown>): string {
  const { url, statusCode, sagaStack } = isRecord(extra) ? extra : {};
  const request = url ? ` (${[statusCode, url].filter(Boolean).join(' ')})` : '';
  const places = request ? [] : firstLines(stack).filter((line) => line !== message);
  return [`\x1b[31m✗ ${message}\x1b[0m${request}`, ...places, ...firstLines(sagaStack)].join('\n    ');
}

/** Shows the app's error reports where the services were started: the phone and the browser tell nobody else. */
export function printReports(reports: unknown): void {
  if (Array.isArray(reports)) for (const report of reports.filter(isRecord)) console.log(describe(report));
}
