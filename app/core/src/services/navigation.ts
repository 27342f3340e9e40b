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

/** The names that lead from the top navigator to a route that may not have been drawn yet. */
function findPath(screens: Screens | undefined, name: string): string[] | undefined {
  if (!screens) return undefined;
  if (name in screens) return [name];
  for (const [parent, entry] of Object.entries(screens)) {
    const path = typeof entry === 'object' ? findPath(entry.screens, name) : undefined;
    if (path) return [parent, ...path];
  }
  return undefined;
}

/** `pop`: a screen that is open already is returned to. `initial: false`: a new stack has its first screen beneath. */
function navigateAction(name: string, params: object | undefined): NavigationAction {
  const isNear = activeStates(top?.navigator.getRootState()).some((state) =>
    state.routeNames?.includes(name),
  );
  const [first = name, ...inner] = (!isNear && findPath(top?.links.config?.screens, name)) || [name];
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

  /** The route may stand in any navigator that the links of the shell name. */
  navigate(name: string, params?: object): void {
    whenShown(() => top?.navigator.dispatch(navigateAction(name, params)));
  },

  /** In the container that is about to take this one's place: ask before the sign-in or sign-out that swaps them. */
  navigateAfterSwap(name: string, params?: object): void {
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
