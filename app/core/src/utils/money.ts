import { number } from './number';
import { string } from './string';

type Cents = number | string | null | undefined;

/** What isn't an amount counts as -1 dollar: a screen that may have none asks first. */
const centsToDollars = (cents: Cents): number => (number.isNumeric(cents) ? Number(cents) / 100 : -1);

export const money = {
  centsToDollars,
  displayCentsAsDollars: (cents: Cents): string => string.toCurrency(centsToDollars(cents)),
};
