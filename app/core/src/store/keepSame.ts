import { object } from '../utils/object';

/**
 * Returns `next`, but reuses every part of `before` that is deeply equal. Views that compare references are then
 * rendered again only where the content has changed.
 */
export function keepSame<T>(before: unknown, next: T): T;
export function keepSame(before: unknown, next: unknown): unknown {
  if (Object.is(before, next)) return before;
  if (Array.isArray(before) && Array.isArray(next)) {
    const known = new Set<unknown>(before); // an item may just have moved
    const merged = next.map((item, index) => (known.has(item) ? item : keepSame(before[index], item)));
    const isSame = before.length === next.length && merged.every((item, index) => item === before[index]);
    return isSame ? before : merged;
  }
  if (!object.isRecord(before) || !object.isRecord(next)) return next;
  const names = Object.keys(next);
  const merged = Object.fromEntries(names.map((name) => [name, keepSame(before[name], next[name])]));
  const isSame =
    names.length === Object.keys(before).length && names.every((name) => merged[name] === before[name]);
  return isSame ? before : merged;
}
