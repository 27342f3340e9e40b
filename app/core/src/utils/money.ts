import { number } from './number';
import { string } from './string';

type Cents = number | string | null | undefined;

/** Anything that isn't an amount becomes -1 dollar, so callers check first whether there is one. */
const centsToDollars = (cents: Cents): number => (number.isNumeric(cents) ? Number(cents) / 100 : -1);

export const money = {
  centsToDollars,
  displayCentsAsDollars: (cents: Cents): string => string.toCurrency(centsToDollars(cents)),
};
