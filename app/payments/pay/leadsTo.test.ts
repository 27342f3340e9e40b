import { leadsTo } from './leadsTo';

const goal = 'https://pay.test/return';

test.each([
  [goal, true],
  [`${goal}?token=1`, true],
  [`${goal}/done#top`, true],
  [`https://partner.test/checkout?next=${goal}`, false],
  [`${goal}ed-mail`, false],
  ['https://pay.test/', false],
])('%s is the return: %s', (address, isReturn) => {
  expect(leadsTo(address, goal)).toBe(isReturn);
  expect(leadsTo(address, `${goal}/`)).toBe(isReturn);
});

test('the host has to be the same, and without an address nothing leads there', () => {
  expect(leadsTo('https://pay.test.evil.test/', 'https://pay.test')).toBe(false);
  expect(leadsTo('https://pay.test/', '')).toBe(false);
});
