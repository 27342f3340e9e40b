import { allCountries } from 'country-region-data';

export type Option = { name: string; value: string };

const home = ['United States', 'Canada'];

/** All countries, those where most residents live first. */
export function getCountryOptions(): Option[] {
  const options = allCountries.map(([name, value]): Option => ({ name, value }));
  const first = home.flatMap((name) => options.find((option) => option.name === name) ?? []);
  return [...first, ...options.filter(({ name }) => !home.includes(name))];
}

/** The states or regions of a country. Their values are their names or, with `hasCodes`, their codes: "TX". */
export function getStateOptions(countryName: string, hasCodes = false): Option[] {
  const [, , regions = []] = allCountries.find(([name]) => name === countryName) ?? [];
  return regions.map(([name, code]) => ({ name, value: hasCodes ? code : name }));
}
