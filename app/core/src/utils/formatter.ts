import { string } from './string';

type Name = string | null | undefined;

/** "Jane Doe", or "J. Doe" with `initialOnly`. If one of the names is missing, it returns the other. */
function formatName(first: Name, last: Name, initialOnly = false): string {
  const firstName = string.capitalizeFirstLetter(string.trimSpaces(first));
  const lastName = string.capitalizeFirstLetter(string.trimSpaces(last));
  if (!firstName || !lastName) return firstName || lastName || 'Unknown';
  return initialOnly ? `${firstName.charAt(0)}. ${lastName}` : `${firstName} ${lastName}`;
}

export const formatter = { formatName };
