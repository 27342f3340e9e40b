import { getCountryOptions, getStateOptions } from './regions';

test('the most frequent countries come first, and only once', () => {
  const names = getCountryOptions().map(({ name }) => name);
  expect(names.slice(0, 3)).toEqual(['United States', 'Canada', 'Afghanistan']);
  expect(new Set(names).size).toBe(names.length);
});

test.each([
  ['United States', true, { name: 'Texas', value: 'TX' }],
  ['Canada', false, { name: 'Ontario', value: 'Ontario' }],
])('the states of %s', (country, hasCodes, state) => {
  expect(getStateOptions(country, hasCodes)).toContainEqual(state);
});

test('an unknown country has no states', () => {
  expect(getStateOptions('Atlantis')).toEqual([]);
});
