import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;
type Route = {
  key?: string;
  name: string;
  state?: State;
  params?: { screen?: string; initial?: boolean; params?: object };
};

const active = (state: State): Route | undefined => state.routes[state.index ?? state.routes.length - 1];

/** The keys of the open screen and of the stacks around it, starting with the outermost. */
export function openKeys(state: State | undefined): (string | undefined)[] {
  const route = state && active(state);
  return route ? [route.key, ...openKeys(route.state)] : [];
}

/** The screens in a route that is a stack. Before it is rendered, its params say what it will show. */
function screensIn({ state, params }: Route): readonly Route[] {
  if (state) return state.routes.slice(0, (state.index ?? state.routes.length - 1) + 1);
  if (!params?.screen) return [];
  const shown = { name: params.screen, params: params.params };
  return params.initial === false ? [{ name: '' }, shown] : [shown];
}

/** Whether a route shows its first screen, also when that is a stack of its own. */
export function isAtFirst(route: Route): boolean {
  const [first, ...above] = screensIn(route);
  return above.length === 0 && (!first || isAtFirst(first));
}

/** The same for the open tab. */
export function isTabAtRoot(tabs: State | undefined): boolean {
  const tab = tabs && active(tabs);
  return !tab || isAtFirst(tab);
}

/** The name of the screen that a route shows, at any depth. */
export function shownScreen(route: Route): string {
  const shown = screensIn(route).at(-1);
  return shown ? shownScreen(shown) : route.name;
}
