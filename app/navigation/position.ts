import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

const active = (state: State) => state.routes[state.index ?? state.routes.length - 1];

/** Whether a stack shows its first screen, also when that is a stack of its own. */
export const isAtFirst = (stack: State | undefined): boolean =>
  !stack || ((stack.index ?? stack.routes.length - 1) === 0 && isAtFirst(stack.routes[0]?.state));

/** The same for the stack of the open tab. */
export const isTabAtRoot = (tabs: State | undefined): boolean => isAtFirst(tabs && active(tabs)?.state);

/** The name of the screen that a stack shows, however deep it lies. */
export function shownScreen(stack: State | undefined): string | undefined {
  const route = stack && active(stack);
  return shownScreen(route?.state) ?? route?.name;
}
