type Rows = {
  count: number;
  rowHeight: number;
  /** Of what is seen of them at once. */
  height: number;
};

/** How far a list is scrolled to show a row below two others. iOS would scroll beyond either end. */
export const getOffsetOfRow = (row: number, { count, rowHeight, height }: Rows): number =>
  Math.max(0, Math.min((row - 2) * rowHeight, count * rowHeight - height));
