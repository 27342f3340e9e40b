import type { Id } from '../api/types/common';
import { sameId } from '../utils/sameId';
import { keepSame } from './keepSame';

/**
 * An answer about the record that is held updates it, and fields that the answer lacks stay. An answer about another
 * record replaces it.
 */
export function mergeSame<K extends string, T extends { [key in K]?: Id }>(key: K, held: T, answer: T): T {
  const isSame = answer[key] === undefined || sameId(held[key], answer[key]);
  return keepSame(held, isSame ? { ...held, ...answer } : answer); // what was read again is often the same
}
