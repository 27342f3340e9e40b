import { isWithin } from './isWithin';

const goal = 'https://pay.test/return';

test.each([
  [goal, true],
  [`${goal}?token=1`, true],
  [`${goal}/done#top`, true],
  [`https://partner.test/checkout?next=${goal}`, false],
  [`${goal}ed-mail`, false],
  ['https://pay.test/', false],
])('%s is the return: %s', (address, isReturn) => {
  expect(isWithin(address, goal)).toBe(isReturn);
  expect(isWithin(address, `${goal}/`)).toBe(isReturn);
});

test('another host doesn’t match, nor does anything match without a goal', () => {
  expect(isWithin('https://pay.test.evil.test/', 'https://pay.test')).toBe(false);
  expect(isWithin('https://pay.test/', '')).toBe(false);
});
