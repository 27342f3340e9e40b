import { string } from './string';

test.each([
  ['jane', 'J'],
  ['Jane Mary Doe', 'JD'],
  [' jane  doe ', 'JD'],
  ['', ''],
  [undefined, ''],
])('the initials of %j are %j', (name, initials) => {
  expect(string.getInitials(name)).toBe(initials);
});

test.each([
  ['fan mode', 'Fan mode'],
  ['auto_low', 'Auto low'],
  ['autoLow', 'Auto low'],
  ['black, dark_brown', 'Black, dark brown'],
  ['UPS', 'UPS'],
  ['The Oaks at McKinney', 'The Oaks at McKinney'],
  ['HVAC / Air', 'HVAC / Air'],
  ['', ''],
])('%j reads %j', (text, shown) => {
  expect(string.humanizeString(text)).toBe(shown);
});

test.each([
  ['Pool closed today', 17, 'Pool closed today'],
  ['Pool closed today', 16, 'Pool closed…'],
  ['Pool closed today', 12, 'Pool closed…'],
  ['Pool closed today', 11, 'Pool…'],
  ['Donaudampfschiff', 8, 'Donauda…'],
])('%j in %i characters is %j', (text, limit, short) => {
  expect(string.shortenAndFormatString(text, limit)).toBe(short);
});

test.each([
  [0, '$0.00'],
  [1234.5, '$1,234.50'],
  [1234567.891, '$1,234,567.89'],
  [999.999, '$1,000.00'],
  [-1, '-$1.00'],
  [-0.001, '$0.00'],
])('%d dollars are written %s', (dollars, text) => {
  expect(string.toCurrency(dollars)).toBe(text);
});
