import type { Id } from '../api/types/common';
import { sameId } from '../utils/sameId';
import { keepSame } from './keepSame';

/** Merges an answer into the stored record if it has the same id or none. Otherwise the answer replaces the record. */
export function mergeSame<K extends string, T extends { [key in K]?: Id }>(key: K, held: T, answer: T): T {
  const isSame = answer[key] === undefined || sameId(held[key], answer[key]);
  return keepSame(held, isSame ? { ...held, ...answer } : answer); // the answer is often the same as before
}
