import { checkCode, checkExpiration } from './checkCode';

test.each([
  ['', '1234', 'Please enter a value!'],
  ['1234', '1234', 'Please enter a different value!'],
  ['123', '', 'Code must be 4-6 digits!'],
  ['1234.5', '', 'Code must be 4-6 digits!'],
  ['0000', '', 'Code cannot be all zeros!'],
  ['0001', '', undefined],
  ['123456', '1234', undefined],
])('the code "%s" in place of "%s": %s', (digits, before, problem) => {
  expect(checkCode(digits, before)).toBe(problem);
});

test.each([
  [-1, 'Please select a future date/time!'],
  [60, 'Please select a different date/time!'],
  [61, undefined],
])('an end in %i minutes in place of one in an hour: %s', (minutes, problem) => {
  const after = (count: number) => new Date(Date.now() + count * 60_000);
  expect(checkExpiration(after(minutes), after(60))).toBe(problem);
});
