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
/** What a screen is opened with, when it is opened with something. */
type Params<Name extends keyof ByName> = undefined extends ByName[Name]
  ? [params?: ByName[Name]]
  : [params: ByName[Name]];
export type ActiveScreen = { name: string; params?: object };

/** The screens of who is signed in, or those for signing in. */
export type Shell = { table: ScreenTable; isSignedIn: boolean };
type Link = { address: string; explain: (error: unknown) => string };
/** Tells whether it is done; otherwise it waits for the next shell. */
type Move = { run: (shell: Shell, navigator: Navigator) => boolean; link?: Link };

// One rule for whatever can't happen at once, as a link that opened the app: it waits for the shell that can do it. A
// link that comes while nobody is signed in belongs to whoever signs in next. A sign-out forgets all that waits.

let top: { shell: Shell; navigator: Navigator } | undefined;
let waiting: Move[] = [];
let afterSignOut: Move[] = [];

function perform(move: Move): void {
  if (top?.navigator.isReady() && move.run(top.shell, top.navigator)) return;
  if (move.link) waiting = waiting.filter(({ link }) => !link); // only the last one counts
  waiting.push(move);
}

/** `pop`: a screen that is open already is returned to. `initial: false`: a new stack has its first screen beneath. */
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
  // What follows the path may be an invitation.
  sentry.captureException(new Error(message), { link: linkPrefix + address.replace(/\?.*/s, '') });
}

/** Moves the app from anywhere: workers, notifications, links. Screens have a `navigation` of their own. */
export const navigation = {
  /** By the shell, when its container is ready and when its screens change. */
  setTopLevelNavigator(navigator: Navigator, shell: Shell): void {
    top = { navigator, shell };
    const moves = waiting;
    waiting = [];
    moves.forEach(perform);
  },

  /** What a shell opens with, when a link to one of its screens waits. To be asked once: the link is followed then. */
  takeOpeningState({ table }: Shell): InitialState | undefined {
    for (const move of waiting) {
      const state = move.link && stateOf(table, move.link.address);
      if (!state) continue;
      waiting = waiting.filter((other) => other !== move);
      return state;
    }
    return undefined;
  },

  /** The next resident has nothing to do with what this one was about to see. */
  endSession(): void {
    waiting = afterSignOut;
    afterSignOut = [];
  },

  /** The screen may lie in any stack that this resident has. Of several with one name the nearest is meant. */
  navigate<Name extends keyof ByName>(name: Name, ...[params]: Params<Name>): void {
    perform(openScreen(name, params));
  },

  /** To be asked before the sign-out. The result takes it back. */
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

  /** A link to a screen that this resident hasn't got is reported, worded by `explain`, and leaves them where they are. */
  navigateWithLink(link: string, explain = (error: unknown) => `Unable to follow a link. ${error}`): void {
    log('launching deep link', link.replace(/\?.*/s, ''));
    if (link.startsWith(linkPrefix)) perform(followLink({ address: link.slice(linkPrefix.length), explain }));
    else log('deep link is invalid');
  },

  goBack(): void {
    if (top?.navigator.isReady() && top.navigator.canGoBack()) top.navigator.dispatch(CommonActions.goBack());
  },

  /** None while its stack is loading. */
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
