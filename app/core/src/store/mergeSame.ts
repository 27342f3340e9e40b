import type { Id } from '../api/types/common';
import { sameId } from '../utils/sameId';

/**
 * An answer about the record that is held updates it, and fields that the answer lacks stay. An answer about another
 * record replaces it.
 */
export function mergeSame<K extends string, T extends { [key in K]?: Id }>(key: K, held: T, answer: T): T {
  return answer[key] === undefined || sameId(held[key], answer[key]) ? { ...held, ...answer } : answer;
}
