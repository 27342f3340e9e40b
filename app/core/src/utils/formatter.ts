import { string } from './string';

type Name = string | null | undefined;

/** "Jane Doe", with `initialOnly` "J. Doe", and what there is when one of the two is missing. */
function formatName(first: Name, last: Name, initialOnly = false): string {
  const firstName = string.capitalizeFirstLetter(string.trimSpaces(first));
  const lastName = string.capitalizeFirstLetter(string.trimSpaces(last));
  if (!firstName || !lastName) return firstName || lastName || 'Unknown';
  return initialOnly ? `${firstName.charAt(0)}. ${lastName}` : `${firstName} ${lastName}`;
}

export const formatter = { formatName };
