import type { PathConfig } from '@react-navigation/native';

/**
 * The part of the address table that belongs to a stack: each of its screens with its address, `{}` for one that has
 * none. `initialRouteName` is what lies beneath a screen that a link opens.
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

/** Every screen below a navigator by its name, however deep it lies, with what it is opened with. */
export type ScreensBelow<Params> = {
  [Name in ScreenOf<Params>['name'] & string]: Extract<ScreenOf<Params>, { name: Name }>['params'];
};
