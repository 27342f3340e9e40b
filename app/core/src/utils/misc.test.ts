import { misc } from './misc';

test.each([
  ['+15550100123', '(555) 010-0123'],
  ['5550100123', '(555) 010-0123'],
  ['15550100123', '15550100123'],
  ['555-010-0123', '555-010-0123'],
  ['+445550100123', '+445550100123'],
  ['', undefined],
  [null, undefined],
])('the phone number %j is shown as %j', (stored, shown) => {
  expect(misc.formatPhoneNumber(stored)).toBe(shown);
});

test.each([
  ['jane@example.test', true],
  ['jane.m+rent@mail.example.test', true],
  ['"jane doe"@example.test', true],
  ['jane@[10.0.0.1]', true],
  ['jane', false],
  ['jane@example', false],
  ['jane@example.t', false],
  ['jane.@example.test', false],
  ['jane..doe@example.test', false],
  ['jane doe@example.test', false],
  ['jane@example.test ', false],
  ['jane@exam_ple.test', false],
  ['jane@doe@example.test', false],
])('%j is an e-mail address: %j', (text, valid) => {
  expect(misc.isEmailValid(text)).toBe(valid);
});

test('a list that holds the item already stays the same list', () => {
  const list = [1, 2];
  expect(misc.addItemToArray(list, 2)).toBe(list);
  expect(misc.addItemToArray(list, 3)).toEqual([1, 2, 3]);
  expect(misc.mergeArrays(list, [2, 3, 3])).toEqual([1, 2, 3, 3]);
});
