type Falsy = false | 0 | '' | null | undefined;

/** A plain record: no list, date or other instance. */
function isRecord(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

/** Numbers and booleans count as empty. */
function isEmpty(value: unknown): boolean {
  if (typeof value === 'string') return value === '';
  if (value instanceof Map || value instanceof Set) return value.size === 0;
  return typeof value !== 'object' || value === null || Object.keys(value).length === 0;
}

const removeFalsyValues = <Value extends object>(record: Value) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value)) as {
    [Key in keyof Value]?: Exclude<Value[Key], Falsy>;
  };

export const object = { isRecord, isEmpty, removeFalsyValues };
