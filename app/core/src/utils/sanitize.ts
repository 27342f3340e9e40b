const mark = (value: unknown) => (value === undefined || value === null ? String(value) : value);

/**
 * A plain copy for services that can't take absent values: null becomes the text "null" and what isn't set the text
 * "undefined", at any depth.
 */
export function sanitize(value: object): Record<string, unknown>;
export function sanitize(value: unknown): unknown;
export function sanitize(value: unknown): unknown {
  const text = JSON.stringify(value, (_key, member) => mark(member));
  return text === undefined ? undefined : JSON.parse(text); // a function has no text
}
