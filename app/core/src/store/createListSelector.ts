import { createSelectorCreator, weakMapMemoize } from 'reselect';

const hasSameItems = (a: unknown, b: unknown) =>
  Array.isArray(a) &&
  Array.isArray(b) &&
  a.length === b.length &&
  a.every((item, index) => item === b[index]);

/** `createSelector` for lists: the same list for as long as it holds the same records, whatever else has changed. */
export const createListSelector = createSelectorCreator({
  memoize: weakMapMemoize,
  memoizeOptions: { resultEqualityCheck: hasSameItems },
});
