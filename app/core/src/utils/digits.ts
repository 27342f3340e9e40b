const before = (letter: string) => String.fromCodePoint((letter.codePointAt(0) ?? 1) - 1);

/** In Unicode the digits of a script follow each other, from 0 to 9. */
const valueOf = (digit: string): number => (/\p{Nd}/u.test(before(digit)) ? valueOf(before(digit)) + 1 : 0);

/** "١٢" gives "12": a number pad types the digits of the phone's language, and services know only 0 to 9. */
export const toPlainDigits = (text: string): string =>
  text.replace(/\p{Nd}/gu, (digit) => String(valueOf(digit) % 10));
