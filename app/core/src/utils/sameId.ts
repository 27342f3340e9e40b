import type { Id } from '../api/types/common';

/** The services give one id as a number here and as a text there. */
export const sameId = (a: Id | undefined, b: Id | undefined): boolean =>
  a === b || (a !== undefined && b !== undefined && String(a) === String(b));
