import type { ActionsOf } from '@core/store/actionCreator';

export const redirectBottomSheetAction = {
  /** A sheet on the sign-in screen: residents whose account isn't in the app yet are sent to the web application. */
  showRedirectBotttomSheet: (shouldShow: boolean) =>
    ({ type: 'SHOW_REDIRECT_BOTTOM_SHEET', shouldShow }) as const,
};

export type RedirectBottomSheetAction = ActionsOf<typeof redirectBottomSheetAction>;
