/**
 * The first page of a list that is read again, with the held rows that follow it: whoever has scrolled to them keeps their
 * place. Without a row in common the first page stands alone.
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
