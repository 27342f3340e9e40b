// Masks for numbers that people write with separators: dates, phone and card numbers.

export type MaskType = 'custom' | 'credit-card' | 'datetime';
export type MaskOptions = {
  /** "9" stands for a digit, everything else for itself. */
  mask?: string;
  /** Of a date, such as "MM/DD/YYYY". */
  format?: string;
};

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** A place for a digit in place of each letter of a date format. */
export const maskOfFormat = (format: string) => format.replace(/\w/g, '9');

function patternFor(type: MaskType, { mask, format = 'MM/DD/YYYY' }: MaskOptions, digits: string): string {
  if (type !== 'credit-card') return mask ?? maskOfFormat(format);
  return /^3[47]/.test(digits) ? '9999 999999 99999' : '9999 9999 9999 9999 999';
}

const isPhone = (pattern: string) => pattern.startsWith('(');
const countPlaces = (pattern: string) => pattern.split('9').length - 1;

/** Phone numbers come with their country's code too: "+1 (512) 555-0143". */
const hasCountryCode = (pattern: string, digits: string) =>
  isPhone(pattern) && digits.length > countPlaces(pattern) && digits.startsWith('1');

/** A number from another country stays as it is typed: cut to the pattern, it would be somebody else's. */
const isFromAbroad = (pattern: string, text: string) => isPhone(pattern) && /^\s*\+(?!\s*1)/.test(text);

/** Separators appear once a digit follows them, so that the last digit can always be deleted. */
function fill(pattern: string, digits: string): string {
  let text = '';
  let used = 0;
  let separators = '';
  for (const place of pattern) {
    if (place !== '9') separators += place;
    else if (used === digits.length) break;
    else {
      text += separators + digits[used++];
      separators = '';
    }
  }
  return text;
}

export function applyMask(type: MaskType, options: MaskOptions, text: string): string {
  const digits = digitsOf(text);
  const pattern = patternFor(type, options, digits);
  if (isFromAbroad(pattern, text)) return text;
  return fill(pattern, hasCountryCode(pattern, digits) ? digits.slice(1) : digits);
}

/** What a form keeps: card numbers without their blanks, everything else as it is shown. */
export const getRawValue = (type: MaskType, masked: string) =>
  type === 'credit-card' ? digitsOf(masked) : masked;

const hasPairs = (pattern: string) => /\b99\b/.test(pattern);

/** "2/3/1990" means "02/03/1990": whoever types the separator behind one of two digits has left out the zero. */
const addZeros = (text: string) => text.replace(/\b\d(?=[-/.])/g, '0$&');

/** "12/2027" is the "12/27" on the card. */
const withoutCentury = (digits: string) => digits.replace(/^(\d\d)20(?=\d)/, '$1');

export type Edit = { text: string; caret: number };

/** What typing or deleting anywhere in a masked text gives, and where the caret goes on. */
export function editMasked(type: MaskType, options: MaskOptions, shown: string, typed: Edit): Edit {
  const pattern = patternFor(type, options, digitsOf(typed.text));
  if (isFromAbroad(pattern, typed.text)) return typed;
  const start = typed.text.slice(0, typed.caret);
  const isDeletion =
    typed.text.length < shown.length &&
    shown.startsWith(start) &&
    shown.endsWith(typed.text.slice(typed.caret));
  const read = (text: string) => digitsOf(hasPairs(pattern) && !isDeletion ? addZeros(text) : text);
  let digits = read(typed.text);
  let before = read(start).length;
  if (isDeletion && digits === digitsOf(shown) && before > 0) {
    // Backspace hit a separator: it is the digit before it that has to go.
    digits = digits.slice(0, before - 1) + digits.slice(before);
    before--;
  }
  if (hasCountryCode(pattern, digits)) {
    digits = digits.slice(1);
    before = Math.max(0, before - 1);
  }
  if (isPhone(pattern) && digits.length > countPlaces(pattern))
    return { text: shown, caret: Math.max(0, typed.caret - (typed.text.length - shown.length)) };
  const text = fill(pattern, pattern === '99/99' ? withoutCentury(digits) : digits);
  return { text, caret: positionAfter(text, before) };
}

function positionAfter(text: string, digits: number): number {
  let position = 0;
  for (let seen = 0; seen < digits && position < text.length; position++)
    if (/\d/.test(text.charAt(position))) seen++;
  return position;
}
