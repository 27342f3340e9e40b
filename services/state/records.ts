export const byId = <Item extends { id: number }>(items: Item[]): Record<string, Item> =>
  Object.fromEntries(items.map((item) => [item.id, item]));

/** For keys from outside, which might name what every object inherits. */
export const lookUp = <Item>(records: Record<string, Item>, key: string): Item | undefined =>
  Object.hasOwn(records, key) ? records[key] : undefined;
