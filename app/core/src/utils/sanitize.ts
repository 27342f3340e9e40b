const mark = (value: unknown) => (value === undefined || value === null ? String(value) : value);

/**
 * Returns a plain copy for services that don't accept absent values: at any depth, null becomes the text "null" and
 * undefined the text "undefined".
 */
export function sanitize(value: object): Record<string, unknown>;
export function sanitize(value: unknown): unknown;
export function sanitize(value: unknown): unknown {
  const text = JSON.stringify(value, (_key, member) => mark(member));
  return text === undefined ? undefined : JSON.parse(text); // JSON has no functions
}
