import { getPathFromState, getStateFromPath, type InitialState } from '@react-navigation/native';

type Screen = {
  path?: string;
  parse?: Record<string, (text: string) => unknown>;
  stringify?: Record<string, (value: never) => string>;
  initialRouteName?: PropertyKey;
  screens?: Screens;
};
type Screens = { [name: string]: string | Screen | undefined };

/** Every screen that can be reached, with its address, in the form that React Navigation gives the `config` of links. */
export type ScreenTable = { initialRouteName?: PropertyKey; screens: Screens };

type Config = Parameters<typeof getStateFromPath<object>>[1];
type Route = InitialState['routes'][number];

export const activeRoute = (state: InitialState) => state.routes[state.index ?? state.routes.length - 1];

/** The states from the top navigator down to the one that holds the active screen. */
export const activeStates = (state: InitialState | undefined): InitialState[] =>
  state ? [state, ...activeStates(activeRoute(state)?.state)] : [];

const screensIn = (entry: string | Screen | undefined): Screens =>
  (typeof entry === 'object' ? entry.screens : undefined) ?? {};

/** A stack is often named like its first screen, and the screen is meant. */
const down = (screens: Screens, name: string): string[] =>
  name in screens ? [name, ...down(screensIn(screens[name]), name)] : [];

/** The names that lead to a screen, of several with this name to the one that is nearest to the top. */
function findDown(screens: Screens, name: string): string[] {
  let level: [way: string[], screens: Screens][] = [[[], screens]];
  while (level.length > 0) {
    const found = level.find(([, inner]) => name in inner);
    if (found) return [...found[0], ...down(found[1], name)];
    level = level.flatMap(([way, inner]) =>
      Object.entries(inner).map(([parent, entry]): (typeof level)[number] => [
        [...way, parent],
        screensIn(entry),
      ]),
    );
  }
  return [];
}

/** The names that lead to a screen from the navigators that are open: the nearest of them that knows it, or the top. */
export function findWay({ screens }: ScreenTable, state: InitialState | undefined, name: string): string[] {
  let inner = screens;
  let near: string[] = [];
  for (const open of activeStates(state)) {
    near = name in inner ? down(inner, name) : near;
    inner = screensIn(inner[activeRoute(open)?.name ?? '']);
  }
  return near.length > 0 ? near : findDown(screens, name);
}

/** What a screen's entry names: `:packageId` in its path, and what it reads or writes in a way of its own. */
function namesIn(entry: string | Screen | undefined): string[] {
  const { path, parse, stringify } = typeof entry === 'object' ? entry : { path: entry };
  const inPath = Array.from(path?.matchAll(/:(\w+)/g) ?? [], ([, name]) => name ?? '');
  return [...inPath, ...Object.keys(parse ?? {}), ...Object.keys(stringify ?? {})];
}

function onlyNamed(route: Route, entry: string | Screen | undefined): Route {
  const params: { screen?: unknown; params?: object } = route.params ?? {};
  const inner = screensIn(entry);
  if (route.state) return { ...route, state: withNamedParams(inner, route.state) };
  if (typeof params.screen === 'string' && params.screen in inner) {
    // A stack that hasn't been drawn yet.
    const next = onlyNamed({ name: params.screen, params: params.params }, inner[params.screen]);
    return { ...route, params: { ...params, params: next.params } };
  }
  const names = namesIn(entry);
  const named = Object.entries(params).filter(([name]) => names.includes(name));
  return { ...route, params: named.length > 0 ? Object.fromEntries(named) : undefined };
}

function withNamedParams(screens: Screens, state: InitialState): InitialState {
  const shown = activeRoute(state);
  const routes = state.routes.map((route) =>
    route === shown ? onlyNamed(route, screens[route.name]) : route,
  );
  return { ...state, routes };
}

// An address holds what the table names and nothing else: anybody can write a link, and a screen may be opened with a
// record, a routine or something private.

export function stateOf(table: ScreenTable, address: string): InitialState | undefined {
  const state = getStateFromPath(address, table as Config);
  return state && withNamedParams(table.screens, state);
}

export const addressOf = (table: ScreenTable, state: InitialState): string =>
  getPathFromState(withNamedParams(table.screens, state), table as Config);
