import type { PathConfig } from '@react-navigation/native';

/**
 * A stack's part of the address table: each of its screens with its address, or `{}` for a screen without one.
 * `initialRouteName` is the screen to which "back" leads from one that was opened by a link.
 */
export type StackLinks<Params extends object> = {
  initialRouteName: keyof Params;
  screens: Required<NonNullable<PathConfig<Params>['screens']>>;
};

type Inner<Params> = Extract<Params, { screen: PropertyKey }>;

type Screen<Name, Params> = [Inner<Params>] extends [never]
  ? { name: Name; params: Params }
  : { name: Name; params: undefined } | InnerScreens<Inner<Params>>;

type InnerScreens<Route> = Route extends { screen: infer Name; params?: infer Params }
  ? Screen<Name, Params>
  : never;

type ScreenOf<Params> = { [Name in keyof Params]: Screen<Name, Params[Name]> }[keyof Params];

/** Every screen below a navigator, at any depth, with its parameters. */
export type ScreensBelow<Params> = {
  [Name in ScreenOf<Params>['name'] & string]: Extract<ScreenOf<Params>, { name: Name }>['params'];
};
