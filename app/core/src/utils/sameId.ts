import type { Id } from '../api/types/common';

/** The services send the same id sometimes as a number and sometimes as a text. */
export const sameId = (a: Id | undefined, b: Id | undefined): boolean =>
  a === b || (a !== undefined && b !== undefined && String(a) === String(b));
