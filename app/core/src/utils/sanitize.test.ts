import { sanitize } from './sanitize';

test.each([
  [null, 'null'],
  [undefined, 'undefined'],
  [
    { a: null, b: undefined, c: [undefined, 1] },
    { a: 'null', b: 'undefined', c: ['undefined', 1] },
  ],
  [{ at: new Date(0), run: () => {} }, { at: '1970-01-01T00:00:00.000Z' }],
])('%j becomes %j', (value: unknown, safe) => {
  expect(sanitize(value)).toEqual(safe);
});
