import {
  CommonActions,
  getActionFromState,
  getStateFromPath,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { log } from './logger';
import { sentry } from './sentry';

type Navigator = Pick<
  NavigationContainerRef<ReactNavigation.RootParamList>,
  'dispatch' | 'canGoBack' | 'getRootState' | 'isReady'
>;
type Screens = {
  [name: string]: string | { path?: string; initialRouteName?: string; screens?: Screens } | undefined;
};
/** A container's `linking`: every route that can exist, with its way there. */
type Links = {
  prefixes: readonly string[];
  config?: { path?: string; initialRouteName?: string; screens: Screens };
};
type State = NavigationState | PartialState<NavigationState>;
type ByName = ReactNavigation.RootParamList;
/** What a screen is opened with, when it is opened with something. */
type Params<Name extends keyof ByName> = undefined extends ByName[Name]
  ? [params?: ByName[Name]]
  : [params: ByName[Name]];
export type ActiveScreen = { name: string; params?: object };

let top: { navigator: Navigator; links: Links } | undefined;
/** What was asked for while no navigator was shown, as by the notification that started the app. */
let waiting: (() => void)[] = [];

function whenShown(move: () => void): void {
  if (top?.navigator.isReady()) move();
  else waiting.push(move);
}

const activeRoute = (state: State) => state.routes[state.index ?? state.routes.length - 1];

/** The navigators from the top down to the one that holds the active screen. */
function activeStates(state: State | undefined): State[] {
  return state ? [state, ...activeStates(activeRoute(state)?.state)] : [];
}

const screensIn = (screens: Screens | undefined, name: string | undefined) => {
  const entry = name === undefined ? undefined : screens?.[name];
  return typeof entry === 'object' ? entry.screens : undefined;
};

/** A stack is often named like its first screen, and the screen is meant. */
const down = (screens: Screens | undefined, name: string): string[] =>
  screens && name in screens ? [name, ...down(screensIn(screens, name), name)] : [];

/** The names that lead from a navigator to a screen that may not have been drawn yet; the nearest to the top counts. */
function findPath(screens: Screens, name: string): string[] | undefined {
  let level: [way: string[], screens: Screens][] = [[[], screens]];
  while (level.length > 0) {
    const found = level.find(([, inner]) => name in inner);
    if (found) return [...found[0], ...down(found[1], name)];
    level = level.flatMap(([way, inner]) =>
      Object.keys(inner).flatMap((parent): typeof level => {
        const next = screensIn(inner, parent);
        return next ? [[[...way, parent], next]] : [];
      }),
    );
  }
  return undefined;
}

/** The way from the navigators that are open, or else from the top. */
function findWay(name: string): string[] {
  const open: [State, Screens | undefined][] = [];
  let screens = top?.links.config?.screens;
  for (const state of activeStates(top?.navigator.getRootState())) {
    open.push([state, screens]);
    screens = screensIn(screens, activeRoute(state)?.name);
  }
  const near = open.findLast(([state]) => state.routeNames?.includes(name));
  const way = near ? down(near[1], name) : findPath(top?.links.config?.screens ?? {}, name);
  return way?.length ? way : [name];
}

/** `pop`: a screen that is open already is returned to. `initial: false`: a new stack has its first screen beneath. */
function navigateAction(name: string, params: object | undefined): NavigationAction {
  const [first = name, ...inner] = findWay(name);
  const nested = inner.reduceRight<object | undefined>(
    (innerParams, screen) => ({ screen, params: innerParams, pop: true, initial: false }),
    params,
  );
  return CommonActions.navigate(first, nested, { pop: true });
}

function linkAction(path: string): NavigationAction {
  const config = top?.links.config;
  const state = getStateFromPath(`/${path}`, config); // the browser shows it from there on
  const action = state && getActionFromState(state, config);
  if (!action) throw new Error('The link leads to no screen');
  return action;
}

/** Moves the app from anywhere: workers, notifications, links. Screens have a `navigation` of their own. */
export const navigation = {
  /** By the shell, each time one of its containers is ready; `links` are the container's own. */
  setTopLevelNavigator(navigator: Navigator, links: Links): void {
    top = { navigator, links };
    const moves = waiting;
    waiting = [];
    for (const move of moves) {
      try {
        move();
      } catch (error) {
        sentry.captureException(error); // whoever asked for it is long gone
      }
    }
  },

  /** The screen may lie in any stack that this resident has. Of several with one name the nearest is meant. */
  navigate<Name extends keyof ByName>(name: Name, ...[params]: Params<Name>): void {
    whenShown(() => top?.navigator.dispatch(navigateAction(name, params)));
  },

  /** In the container that is about to take this one's place: ask before the sign-in or sign-out that swaps them. */
  navigateAfterSwap<Name extends keyof ByName>(name: Name, ...[params]: Params<Name>): void {
    waiting.push(() => top?.navigator.dispatch(navigateAction(name, params)));
  },

  navigateWithAction(action: NavigationAction): void {
    whenShown(() => top?.navigator.dispatch(action));
  },

  /** Fails when the link is the app's own but leads to no screen; one that had to wait is only reported. */
  navigateWithLink(link: string): void {
    log('launching deep link', link);
    whenShown(() => {
      const prefix = top?.links.prefixes.find((own) => link.startsWith(own));
      if (prefix) top?.navigator.dispatch(linkAction(link.slice(prefix.length)));
      else log('deep link is invalid');
    });
  },

  goBack(): void {
    if (top?.navigator.isReady() && top.navigator.canGoBack()) top.navigator.dispatch(CommonActions.goBack());
  },

  getCurrentScreen(): ActiveScreen | undefined {
    return top?.navigator.isReady()
      ? navigation.getActiveScreenFromState(top.navigator.getRootState())
      : undefined;
  },

  getActiveScreenFromState(state: State | undefined): ActiveScreen | undefined {
    const innermost = activeStates(state).at(-1);
    const route = innermost && activeRoute(innermost);
    return route && { name: route.name, params: route.params };
  },
};
