import { json } from './json';

test.each([
  ['{"title":"Hi","read":false}', '{"title":"Hi","read":true}'],
  ['not JSON', '{"read":true}'],
  ['[1,2]', '{"read":true}'],
  ['"text"', '{"read":true}'],
  [undefined, '{"read":true}'],
])('marking %j as read gives %j', (text, marked) => {
  expect(json.setKeyToTrue(text, 'read')).toBe(marked);
});

test('a value is read by its path, and the default stands in for one that is missing or of another kind', () => {
  const text = '{"sender":{"name":"Ann"},"files":[{"size":3}],"title":null}';
  expect(json.getValue(text, 'sender.name', '')).toBe('Ann');
  expect(json.getValue(text, 'files[0].size', 0)).toBe(3);
  expect(json.getValue(text, 'files[1].size', 0)).toBe(0);
  expect(json.getValue(text, 'title', 'Untitled')).toBe('Untitled');
  expect(json.getValue(text, 'sender', '')).toBe('');
  expect(json.getValue(text, 'sender.name', undefined)).toBe('Ann');
  expect(json.getValue('broken', 'sender.name', 'Nobody')).toBe('Nobody');
});
