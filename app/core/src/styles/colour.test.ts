import { legible, readableOn } from './colour';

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

test.each([
  ['#0C173C', '#0C173C'],
  ['#F0A93B', '#9f660c'],
  ['#FFFF00', '#666600'],
  ['white', '#737373'],
  ['rgba(0, 0, 0, 0.1)', 'black'],
])('%s is written on white in %s', (colour, text) => {
  expect(legible(colour).toLowerCase()).toBe(text.toLowerCase());
});
