import type { Normalized } from './wrappers';

const lists = new WeakMap<object, unknown[]>();

/** The records of a section in the order of its ids, as the same array as long as the section is unchanged. */
export function getData<T>(section: Normalized<T>): T[] {
  const known = lists.get(section) as T[] | undefined;
  if (known) return known;
  const list = section.allIds.flatMap((id) => section.byId[id] ?? []);
  lists.set(section, list);
  return list;
}

/** Returns a selector that needs only the state: `applySelectorParams(getLink, 'level_credit')`. */
export const applySelectorParams =
  <S, P extends unknown[], R>(selector: (state: S, ...params: P) => R, ...params: P) =>
  (state: S): R =>
    selector(state, ...params);
