type Text = string | null | undefined;

const isString = (value: unknown): value is string => typeof value === 'string';
const isEmpty = (text: Text): boolean => !text;
const isEmptyOrSpaces = (text: Text): boolean => !text?.trim();

const capitalizeFirstLetter = (text: Text): string =>
  text ? text.charAt(0).toUpperCase() + text.slice(1) : '';

/** "Jane Mary Doe" gives "JD", "jane" gives "J". */
function getInitials(name: Text): string {
  const words = (name ?? '').trim().split(/\s+/);
  const ends = words.length > 1 ? [words[0], words.at(-1)] : words;
  return ends.map((word) => capitalizeFirstLetter(word).charAt(0)).join('');
}

const camelCase = /^[a-z]+([A-Z][a-z0-9]+)+$/;

/** "auto_low" and "autoLow" give "Auto low". What is readable already ("UPS", "The Oaks at McKinney") stays. */
function humanizeString(text: Text): string {
  if (!text) return '';
  const words = camelCase.test(text)
    ? text.replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`)
    : text.replace(/_+/g, ' ').trim();
  return capitalizeFirstLetter(words);
}

/** Cuts between two words where possible, and adds an ellipsis. */
function shortenAndFormatString(text: Text, limit: number): string {
  if (!text || text.length <= limit) return text ?? '';
  const room = text.slice(0, limit);
  const lastBlank = room.search(/\s\S*$/);
  return `${room.slice(0, lastBlank > 0 ? lastBlank : limit - 1).trimEnd()}…`;
}

/** "$1,234.50", "-$1.00" */
function toCurrency(dollars: number): string {
  const amount = Math.abs(dollars).toFixed(2);
  const sign = dollars < 0 && Number(amount) > 0 ? '-' : '';
  return `${sign}$${amount.replace(/\B(?=(\d{3})+\.)/g, ',')}`;
}

const trimSpaces = (text: Text): string => (text ?? '').trim();
const toLowerCase = (text: Text): string => (text ?? '').toLowerCase();
const toUpperCase = (text: Text): string => (text ?? '').toUpperCase();

export const string = {
  isString,
  isEmpty,
  isEmptyOrSpaces,
  capitalizeFirstLetter,
  getInitials,
  humanizeString,
  shortenAndFormatString,
  toCurrency,
  trimSpaces,
  toLowerCase,
  toUpperCase,
};
