const run = String.raw`[^<>()[\]\\.,;:\s@"]+`;
const localPart = String.raw`(${run}(\.${run})*|".+")`;
const domain = String.raw`(\[\d{1,3}(\.\d{1,3}){3}\]|([a-zA-Z0-9-]+\.)+[a-zA-Z]{2,})`;
const email = new RegExp(`^${localPart}@${domain}$`);

const isEmailValid = (text: string): boolean => email.test(text);

/** "+15550100123" and "5550100123" give "(555) 010-0123"; what isn't a plain US number stays as it is. */
const formatPhoneNumber = (text?: string | null): string | undefined =>
  text?.replace(/^(?:\+1)?(\d{3})(\d{3})(\d{4})$/, '($1) $2-$3') || undefined;

const removeCountryCode = (text?: string | null): string | undefined =>
  text?.replace(/^\+1/, '') || undefined;

const addItemToMap = <Item>(map: Readonly<Record<string, Item>>, key: string | number, value: Item) => ({
  ...map,
  [key]: value,
});

/** Returns the same array when it has the item already. */
const addItemToArray = <Item>(list: readonly Item[], item: Item): readonly Item[] =>
  list.includes(item) ? list : [...list, item];

const mergeMaps = <First extends object, Second extends object>(first: First, second: Second) => ({
  ...first,
  ...second,
});

const mergeArrays = <Item>(first: readonly Item[], second: readonly Item[]): Item[] => [
  ...first,
  ...second.filter((item) => !first.includes(item)),
];

export const misc = {
  isEmailValid,
  formatPhoneNumber,
  removeCountryCode,
  addItemToMap,
  addItemToArray,
  mergeMaps,
  mergeArrays,
};
