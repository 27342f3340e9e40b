import type { RedirectBottomSheetAction } from './actions';

export type RedirectBottomSheetState = boolean;

export function redirectBottomSheetReducer(
  state: RedirectBottomSheetState = false,
  action: RedirectBottomSheetAction,
): RedirectBottomSheetState {
  return action.type === 'SHOW_REDIRECT_BOTTOM_SHEET' ? action.shouldShow : state;
}
