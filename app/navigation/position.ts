import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

const active = (state: State) => state.routes[state.index ?? state.routes.length - 1];

/** How many screens lie above the first one of a stack; none before it has been drawn. */
export const depth = (state: State | undefined) => (state ? (state.index ?? state.routes.length - 1) : 0);

/** Whether the tabs' active stack shows its first screen, also when that is a stack of its own. */
export function isTabAtRoot(tabs: State | undefined): boolean {
  const stack = tabs && active(tabs)?.state;
  return depth(stack) === 0 && depth(stack?.routes[0]?.state) === 0;
}
