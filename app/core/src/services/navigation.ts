import {
  CommonActions,
  getActionFromState,
  type InitialState,
  type NavigationAction,
  type NavigationContainerRef,
} from '@react-navigation/native';
import { linkPrefix } from '../utils/linkPrefix';
import { log } from './logger';
import { activeRoute, activeStates, findWay, isStackLoading, type ScreenTable, stateOf } from './screenTable';
import { sentry } from './sentry';

type Navigator = Pick<
  NavigationContainerRef<ReactNavigation.RootParamList>,
  'dispatch' | 'canGoBack' | 'getRootState' | 'isReady'
>;
type ByName = ReactNavigation.RootParamList;
/** The parameters of a screen. They may be left out if the screen can be opened without any. */
type Params<Name extends keyof ByName> = undefined extends ByName[Name]
  ? [params?: ByName[Name]]
  : [params: ByName[Name]];
export type ActiveScreen = { name: string; params?: object };

/** The screens for a signed-in resident, or those for signing in. */
export type Shell = { table: ScreenTable; isSignedIn: boolean };
type Link = { address: string; explain: (error: unknown) => string };
/** `run` returns whether the move is done. If not, it waits for the next shell. */
type Move = { run: (shell: Shell, navigator: Navigator) => boolean; link?: Link };

// A move that isn't possible yet, such as a link that opened the app, waits for the shell that can do it. A link that
// comes while nobody is signed in is kept for the next resident who signs in. A sign-out discards all waiting moves.

let top: { shell: Shell; navigator: Navigator } | undefined;
let waiting: Move[] = [];
let afterSignOut: Move[] = [];

function perform(move: Move): void {
  if (top?.navigator.isReady() && move.run(top.shell, top.navigator)) return;
  if (move.link) waiting = waiting.filter(({ link }) => !link); // only the last link counts
  waiting.push(move);
}

/**
 * `pop` returns to the screen if it is already open. `initial: false` puts the first screen of a new stack beneath it.
 */
function navigateAction(way: ReturnType<typeof findWay>, params: object | undefined): NavigationAction {
  const [first, ...inner] = way;
  const nested = inner.reduceRight<object | undefined>(
    (innerParams, { name, isFirst }) => ({ screen: name, params: innerParams, pop: true, initial: isFirst }),
    params,
  );
  return CommonActions.navigate(first?.name ?? '', nested, { pop: true });
}

const openScreen = (name: string, params: object | undefined): Move => ({
  run({ table }, navigator) {
    const way = findWay(table, navigator.getRootState(), name);
    if (way.length > 0) navigator.dispatch(navigateAction(way, params));
    else log('no such screen', name);
    return true;
  },
});

const followLink = (link: Link): Move => ({
  link,
  run({ table, isSignedIn }, navigator) {
    const state = stateOf(table, link.address);
    const action = state && getActionFromState(state, table as Parameters<typeof getActionFromState>[1]);
    if (action) navigator.dispatch(action);
    else if (!isSignedIn) return false;
    else reportDeadLink(link);
    return true;
  },
});

function reportDeadLink({ address, explain }: Link): void {
  const message = explain(new Error('The link leads to no screen'));
  log(message);
  // The query is left out, because it may contain an invitation.
  sentry.captureException(new Error(message), { link: linkPrefix + address.replace(/\?.*/s, '') });
}

/** Navigation for code outside of screens: workers, notifications, links. Screens have their own `navigation`. */
export const navigation = {
  /** Called by the shell when its container is ready and when its screens change. */
  setTopLevelNavigator(navigator: Navigator, shell: Shell): void {
    top = { navigator, shell };
    const moves = waiting;
    waiting = [];
    moves.forEach(perform);
  },

  /**
   * Returns the initial state of a shell if a link to one of its screens is waiting. Call it only once, because the
   * link then counts as followed.
   */
  takeOpeningState({ table }: Shell): InitialState | undefined {
    for (const move of waiting) {
      const state = move.link && stateOf(table, move.link.address);
      if (!state) continue;
      waiting = waiting.filter((other) => other !== move);
      return state;
    }
    return undefined;
  },

  /** Called at sign-out. Discards this resident's waiting moves, except for those of `navigateAfterSignOut`. */
  endSession(): void {
    waiting = afterSignOut;
    afterSignOut = [];
  },

  /** Opens a screen in any stack that the resident has. If several screens have this name, it opens the nearest. */
  navigate<Name extends keyof ByName>(name: Name, ...[params]: Params<Name>): void {
    perform(openScreen(name, params));
  },

  /** Call it before the sign-out. The returned function cancels it. */
  navigateAfterSignOut<Name extends keyof ByName>(name: Name, ...[params]: Params<Name>): () => void {
    const move = openScreen(name, params);
    afterSignOut.push(move);
    return () => {
      afterSignOut = afterSignOut.filter((other) => other !== move);
    };
  },

  navigateWithAction(action: NavigationAction): void {
    perform({
      run(_shell, navigator) {
        navigator.dispatch(action);
        return true;
      },
    });
  },

  /**
   * If the resident has no such screen, the app stays where it is and reports the link with the text from `explain`.
   */
  navigateWithLink(link: string, explain = (error: unknown) => `Unable to follow a link. ${error}`): void {
    log('launching deep link', link.replace(/\?.*/s, ''));
    if (link.startsWith(linkPrefix)) perform(followLink({ address: link.slice(linkPrefix.length), explain }));
    else log('deep link is invalid');
  },

  goBack(): void {
    if (top?.navigator.isReady() && top.navigator.canGoBack()) top.navigator.dispatch(CommonActions.goBack());
  },

  /** Undefined while the code of its stack is loading. */
  getCurrentScreen(): ActiveScreen | undefined {
    if (!top?.navigator.isReady()) return undefined;
    const state = top.navigator.getRootState();
    return isStackLoading(top.shell.table, state) ? undefined : navigation.getActiveScreenFromState(state);
  },

  getActiveScreenFromState(state: InitialState | undefined): ActiveScreen | undefined {
    const innermost = activeStates(state).at(-1);
    const route = innermost && activeRoute(innermost);
    return route && { name: route.name, params: route.params };
  },
};
