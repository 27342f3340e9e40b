import type { ActionsOf } from '@core/store/actionCreator';

export const loadingAction = {
  showOverlayLoading: (text?: string) => ({ type: 'SHOW_OVERLAY_LOADING', text }) as const,
  hideOverlayLoading: () => ({ type: 'HIDE_OVERLAY_LOADING' }) as const,
};

export type LoadingAction = ActionsOf<typeof loadingAction>;
