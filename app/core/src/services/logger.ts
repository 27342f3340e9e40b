/** The one sink of every log line. It writes nothing: what passes here may name people and carry secrets. */
export function log(..._values: unknown[]): void {}

export type Logger = typeof log;

export const createLoggerWithTag =
  (tag: string): Logger =>
  (...values) =>
    log(`%c[${tag}]`, 'color: green', ...values);
