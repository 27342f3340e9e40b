import { getPathFromState, getStateFromPath, type InitialState } from '@react-navigation/native';

type Screen = {
  path?: string;
  parse?: Record<string, (text: string) => unknown>;
  stringify?: Record<string, (value: never) => string>;
  initialRouteName?: PropertyKey;
  screens?: Screens;
};
type Screens = { [name: string]: string | Screen | undefined };

/** All screens with their addresses, in the format of the `linking.config` of React Navigation. */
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

/** `isFirst`: whether it is the first screen of its stack. */
type Step = { name: string; isFirst: boolean };

const has = ({ screens = {} }: Partial<ScreenTable>, name: string) => name in screens;
const stepTo = (table: Partial<ScreenTable>, name: string): Step => ({
  name,
  isFirst: table.initialRouteName === name,
});

/** A stack often has the same name as its first screen. The name then means the screen. */
const down = (table: Partial<ScreenTable>, name: string): Step[] =>
  has(table, name) ? [stepTo(table, name), ...down(entryIn(table, name), name)] : [];

/** The steps to a screen. If several screens have this name, they lead to the one nearest to the top navigator. */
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

/** The steps to a screen, from the innermost open navigator that has it, or else from the top. */
export function findWay(table: ScreenTable, state: InitialState | undefined, name: string): Step[] {
  let inner: Partial<ScreenTable> = table;
  let near: Step[] = [];
  for (const open of activeStates(state)) {
    if (has(inner, name)) near = down(inner, name);
    inner = entryIn(inner, activeRoute(open)?.name);
  }
  return near.length > 0 ? near : findDown(table, name);
}

/** Whether the open stack has no screen yet, because its code is loading. */
export const isStackLoading = (table: ScreenTable, state: InitialState | undefined): boolean =>
  !!activeStates(state).reduce<Partial<ScreenTable>>(
    (inner, open) => entryIn(inner, activeRoute(open)?.name),
    table,
  ).screens;

/**
 * The parameters that a screen's entry names: those in its path, such as `:packageId`, and those in `parse` and
 * `stringify`.
 */
const namesIn = ({ path, parse, stringify }: Screen): string[] => [
  ...Array.from(path?.matchAll(/:(\w+)/g) ?? [], ([, name]) => name ?? ''),
  ...Object.keys({ ...parse, ...stringify }),
];

function onlyNamed(route: Route, entry: Screen): Route {
  const params: { screen?: unknown; params?: object } = route.params ?? {};
  if (route.state && has(entry, activeRoute(route.state)?.name ?? ''))
    return { ...route, state: withNamedParams(entry, route.state) };
  if (typeof params.screen === 'string' && has(entry, params.screen)) {
    // A stack that hasn't been rendered yet.
    const next = onlyNamed({ name: params.screen, params: params.params }, entryIn(entry, params.screen));
    return { ...route, params: { ...params, params: next.params } };
  }
  const names = namesIn(entry);
  const named = Object.entries(params).filter(([name]) => names.includes(name));
  // A screen that isn't in the table has the address of its stack.
  return { ...route, state: undefined, params: named.length > 0 ? Object.fromEntries(named) : undefined };
}

function withNamedParams(table: Partial<ScreenTable>, state: InitialState): InitialState {
  const shown = activeRoute(state);
  const routes = state.routes.map((route) =>
    route === shown ? onlyNamed(route, entryIn(table, route.name)) : route,
  );
  return { ...state, routes };
}

// Addresses contain only the parameters that the table names: anybody can write a link, and the other parameters of a
// screen may be records, functions or private data.

export function stateOf(table: ScreenTable, address: string): InitialState | undefined {
  const path = address.startsWith('/') ? address : `/${address}`; // from now on the browser shows this path
  const state = getStateFromPath(path, table as Config);
  return state && withNamedParams(table, state);
}

export const addressOf = (table: ScreenTable, state: InitialState): string =>
  getPathFromState(withNamedParams(table, state), table as Config);
