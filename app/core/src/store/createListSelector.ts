import { createSelectorCreator, weakMapMemoize } from 'reselect';

const hasSameItems = (a: unknown, b: unknown) =>
  Array.isArray(a) &&
  Array.isArray(b) &&
  a.length === b.length &&
  a.every((item, index) => item === b[index]);

/** `createSelector` for lists: returns the same array as long as it has the same records. */
export const createListSelector = createSelectorCreator({
  memoize: weakMapMemoize,
  memoizeOptions: { resultEqualityCheck: hasSameItems },
});
