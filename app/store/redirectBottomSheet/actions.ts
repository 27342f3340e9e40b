import type { ActionsOf } from '@core/store/actionCreator';

export const redirectBottomSheetAction = {
  /** The sheet of the sign-in screen that leads residents whose account isn't in the app to the web application. */
  showRedirectBotttomSheet: (shouldShow: boolean) =>
    ({ type: 'SHOW_REDIRECT_BOTTOM_SHEET', shouldShow }) as const,
};

export type RedirectBottomSheetAction = ActionsOf<typeof redirectBottomSheetAction>;
