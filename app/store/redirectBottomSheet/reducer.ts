import type { RedirectBottomSheetAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    redirectBottomSheet: RedirectBottomSheetState;
  }
  interface SliceActions {
    redirectBottomSheet: RedirectBottomSheetAction;
  }
}

export type RedirectBottomSheetState = boolean;

export function redirectBottomSheetReducer(
  state: RedirectBottomSheetState = false,
  action: RedirectBottomSheetAction,
): RedirectBottomSheetState {
  return action.type === 'SHOW_REDIRECT_BOTTOM_SHEET' ? action.shouldShow : state;
}
