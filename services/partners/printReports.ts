import { isRecord } from '../http/body';

const LINES = 6;

const firstLines = (text: unknown) =>
  typeof text === 'string' ? text.trim().split('\n').slice(0, LINES) : [];

/** Says what failed and where. For a worker, also which workers had called it. */
function describe({ message, stack, extra }: Record<string, unknown>): string {
  const { url, statusCode, sagaStack } = isRecord(extra) ? extra : {};
  const request = url ? ` (${[statusCode, url].filter(Boolean).join(' ')})` : '';
  const places = request ? [] : firstLines(stack).filter((line) => line !== message);
  return [`\x1b[31m✗ ${message}\x1b[0m${request}`, ...places, ...firstLines(sagaStack)].join('\n    ');
}

/** Prints the app's error reports where the services were started. The phone and the browser don't show them. */
export function printReports(reports: unknown): void {
  if (Array.isArray(reports)) for (const report of reports.filter(isRecord)) console.log(describe(report));
}
