import { isRecord } from '../http/body';

/**
 * `change` laid over `old`, record by record: null removes a key, lists and plain values are replaced.
 * That the result is still of its type is up to whoever sends the change.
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
