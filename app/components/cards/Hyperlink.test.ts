import { splitLinks } from './Hyperlink';

test.each([
  ['no link at all', [['no link at all', undefined]]],
  [
    'The rules: https://example.com/pool?a=1. Enjoy!',
    [
      ['The rules: ', undefined],
      ['https://example.com/pool?a=1', 'https://example.com/pool?a=1'],
      ['. Enjoy!', undefined],
    ],
  ],
  ['www.example.com', [['www.example.com', 'http://www.example.com']]],
  ['javascript:alert(1)', [['javascript:alert(1)', undefined]]],
  ['', []],
])('the links in "%s"', (text, pieces) => {
  expect(splitLinks(text).map((piece) => [piece.text, piece.url])).toEqual(pieces);
});
