/** Every log message ends here. Nothing is written, because messages may contain names and secrets. */
export function log(..._values: unknown[]): void {}

export type Logger = typeof log;

export const createLoggerWithTag =
  (tag: string): Logger =>
  (...values) =>
    log(`%c[${tag}]`, 'color: green', ...values);
