import { isRecord } from '../http/body';

/**
 * Merges `change` into `old`, record by record: null removes a key, lists and plain values are replaced. The caller
 * makes sure that the result still has the right type.
 */
export function merged<Value>(old: Value, change: unknown): Value;
export function merged(old: unknown, change: unknown): unknown {
  if (!isRecord(change)) return change;
  const result = new Map(Object.entries(isRecord(old) ? old : {}));
  for (const [key, value] of Object.entries(change)) {
    if (value === null) result.delete(key);
    else result.set(key, merged(result.get(key), value));
  }
  return Object.fromEntries(result);
}
