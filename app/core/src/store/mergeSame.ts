import type { Id } from '../api/types/common';
import { sameId } from '../utils/sameId';

/**
 * An answer about the thing that is held already fills in what is held: fields that it lacks stay. An answer about
 * another thing takes its place whole.
 */
export function mergeSame<K extends string, T extends { [key in K]?: Id }>(key: K, held: T, answer: T): T {
  return answer[key] === undefined || sameId(held[key], answer[key]) ? { ...held, ...answer } : answer;
}
