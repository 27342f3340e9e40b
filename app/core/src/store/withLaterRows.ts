/**
 * Returns a first page that was read again, followed by the later rows that are already loaded: residents who have
 * scrolled down keep their place. If its last row is new, the later rows are dropped.
 */
export function withLaterRows<Row>(
  first: readonly Row[],
  held: readonly Row[] | undefined,
  getId: (row: Row) => unknown,
): Row[] {
  const ids = first.map((row) => getId(row));
  const end = held?.findLastIndex((row) => getId(row) === ids.at(-1)) ?? -1;
  const later = held && end >= 0 ? held.slice(end + 1) : [];
  return [...first, ...later.filter((row) => !ids.includes(getId(row)))];
}
