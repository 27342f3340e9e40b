import { money } from './money';

test.each([
  [250, 2.5, '$2.50'],
  ['250', 2.5, '$2.50'],
  [123456, 1234.56, '$1,234.56'],
  ['', 0, '$0.00'],
  [undefined, -1, '-$1.00'],
  ['abc', -1, '-$1.00'],
])('%j cents are %d dollars', (cents, dollars, text) => {
  expect(money.centsToDollars(cents)).toBe(dollars);
  expect(money.displayCentsAsDollars(cents)).toBe(text);
});
