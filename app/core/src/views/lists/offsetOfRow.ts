type Rows = {
  count: number;
  rowHeight: number;
  /** The height of the visible part of the list. */
  height: number;
};

/**
 * How far to scroll so that two other rows are visible above this one. Stays within the list, since iOS would scroll
 * beyond its ends.
 */
export const getOffsetOfRow = (row: number, { count, rowHeight, height }: Rows): number =>
  Math.max(0, Math.min((row - 2) * rowHeight, count * rowHeight - height));
