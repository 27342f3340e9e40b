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

const entryIn = (table: Partial<ScreenTable>, name: string | undefined): Screen => {
  const entry = table.screens?.[name ?? ''];
  return typeof entry === 'object' ? entry : { path: entry };
};

/** `isFirst`: it lies at the bottom of its stack. */
type Step = { name: string; isFirst: boolean };

const has = ({ screens = {} }: Partial<ScreenTable>, name: string) => name in screens;
const stepTo = (table: Partial<ScreenTable>, name: string): Step => ({
  name,
  isFirst: table.initialRouteName === name,
});

/** A stack is often named like its first screen, and the screen is meant. */
const down = (table: Partial<ScreenTable>, name: string): Step[] =>
  has(table, name) ? [stepTo(table, name), ...down(entryIn(table, name), name)] : [];

/** The way to a screen, of several with this name to the one that is nearest to the top. */
function findDown(table: ScreenTable, name: string): Step[] {
  let level: [way: Step[], table: Partial<ScreenTable>][] = [[[], table]];
  while (level.length > 0) {
    const found = level.find(([, inner]) => has(inner, name));
    if (found) return [...found[0], ...down(found[1], name)];
    level = level.flatMap(([way, inner]) =>
      Object.keys(inner.screens ?? {}).map((parent): (typeof level)[number] => [
        [...way, stepTo(inner, parent)],
        entryIn(inner, parent),
      ]),
    );
  }
  return [];
}

/** The way to a screen from the navigators that are open: the nearest of them that knows it, or the top. */
export function findWay(table: ScreenTable, state: InitialState | undefined, name: string): Step[] {
  let inner: Partial<ScreenTable> = table;
  let near: Step[] = [];
  for (const open of activeStates(state)) {
    if (has(inner, name)) near = down(inner, name);
    inner = entryIn(inner, activeRoute(open)?.name);
  }
  return near.length > 0 ? near : findDown(table, name);
}

/** Whether a stack is open whose first screen isn't there yet, since its code is loading. */
export const isStackLoading = (table: ScreenTable, state: InitialState | undefined): boolean =>
  !!activeStates(state).reduce<Partial<ScreenTable>>(
    (inner, open) => entryIn(inner, activeRoute(open)?.name),
    table,
  ).screens;

/** What a screen's entry names: `:packageId` in its path, and what it reads or writes in a way of its own. */
const namesIn = ({ path, parse, stringify }: Screen): string[] => [
  ...Array.from(path?.matchAll(/:(\w+)/g) ?? [], ([, name]) => name ?? ''),
  ...Object.keys({ ...parse, ...stringify }),
];

function onlyNamed(route: Route, entry: Screen): Route {
  const params: { screen?: unknown; params?: object } = route.params ?? {};
  if (route.state && has(entry, activeRoute(route.state)?.name ?? ''))
    return { ...route, state: withNamedParams(entry, route.state) };
  if (typeof params.screen === 'string' && has(entry, params.screen)) {
    // A stack that hasn't been drawn yet.
    const next = onlyNamed({ name: params.screen, params: params.params }, entryIn(entry, params.screen));
    return { ...route, params: { ...params, params: next.params } };
  }
  const names = namesIn(entry);
  const named = Object.entries(params).filter(([name]) => names.includes(name));
  // A screen that the table doesn't know shows the address of its stack.
  return { ...route, state: undefined, params: named.length > 0 ? Object.fromEntries(named) : undefined };
}

function withNamedParams(table: Partial<ScreenTable>, state: InitialState): InitialState {
  const shown = activeRoute(state);
  const routes = state.routes.map((route) =>
    route === shown ? onlyNamed(route, entryIn(table, route.name)) : route,
  );
  return { ...state, routes };
}

// An address holds what the table names and nothing else: anybody can write a link, and a screen may be opened with a
// record, a routine or something private.

export function stateOf(table: ScreenTable, address: string): InitialState | undefined {
  const path = address.startsWith('/') ? address : `/${address}`; // the browser shows it from there on
  const state = getStateFromPath(path, table as Config);
  return state && withNamedParams(table, state);
}

export const addressOf = (table: ScreenTable, state: InitialState): string =>
  getPathFromState(withNamedParams(table, state), table as Config);
