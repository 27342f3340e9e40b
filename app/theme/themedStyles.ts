import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';

// Style sheets whose values may be theme variables ("$primaryColor"). When the theme changes, existing sheets get the
// new values too. Views that are already on the screen keep the old ones, which doesn't matter: a theme only changes
// with the sign-in or sign-out, and then all views are replaced.

export type Variables = Readonly<Record<string, string | undefined>>;
type Sheet = Record<string, ViewStyle | TextStyle | ImageStyle>;

let variables: Variables = {};

export const setVariables = (next: Variables) => void (variables = next);
export const getVariable = (name: string) => variables[name];

function resolve(value: unknown): unknown {
  if (typeof value === 'string') return value.startsWith('$') ? getVariable(value) : value;
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, resolve(inner)]));
}

/** Like `StyleSheet.create`. Read `sheet.name` while rendering, not once outside. */
export function createThemedStyles<T extends Sheet>(sheet: T & Record<keyof T, Sheet[string]>): T {
  let resolvedFrom: Variables | undefined;
  let resolved: T = sheet;
  const current = () => {
    if (resolvedFrom !== variables) {
      resolved = StyleSheet.create<Sheet>(resolve(sheet) as Sheet) as T;
      resolvedFrom = variables;
    }
    return resolved;
  };
  const themed = {} as T;
  for (const name of Object.keys(sheet))
    Object.defineProperty(themed, name, { enumerable: true, get: () => current()[name] });
  return themed;
}
