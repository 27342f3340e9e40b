import { formatter } from './formatter';

test.each([
  ['jane', 'doe', false, 'Jane Doe'],
  ['jane', 'doe', true, 'J. Doe'],
  ['mary ann', 'doe', true, 'M. Doe'],
  ['', 'doe', true, 'Doe'],
  ['jane', null, false, 'Jane'],
  [' ', undefined, false, 'Unknown'],
])('%j and %j (initial only: %j) give %j', (first, last, initialOnly, name) => {
  expect(formatter.formatName(first, last, initialOnly)).toBe(name);
});
