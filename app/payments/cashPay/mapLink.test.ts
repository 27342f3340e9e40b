import { isMapLink } from './mapLink';

test.each([
  ['https://www.google.com/maps/search/?api=1&query=100+Congress+Ave', true],
  ['https://google.com/maps', true],
  ['https://www.google.com/search?q=/maps', false],
  ['https://google.com.example.test/maps', false],
  ['https://notgoogle.com/maps', false],
  ['https://example.test/?next=https://google.com/maps', false],
  ['about:blank', false],
  ['', false],
])('%s', (address, isMap) => expect(isMapLink(address)).toBe(isMap));
