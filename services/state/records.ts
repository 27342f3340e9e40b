export const byId = <Item extends { id: number }>(items: Item[]): Record<string, Item> =>
  Object.fromEntries(items.map((item) => [item.id, item]));

/** For keys from requests: `records[key]` would also find inherited properties, such as "constructor". */
export const lookUp = <Item>(records: Record<string, Item>, key: string): Item | undefined =>
  Object.hasOwn(records, key) ? records[key] : undefined;
