import { readableOn } from './colour';

test.each([
  ['#0C173C', 'white'],
  ['#C8102E', 'white'],
  ['#FDB627', 'black'],
  ['#59C09B', 'black'],
  ['rgba(0, 0, 0, 0.1)', 'black'],
  ['transparent', 'black'],
])('on %s one reads %s', (background, text) => {
  expect(readableOn(background)).toBe(text);
});
