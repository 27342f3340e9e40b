import type { ActionsOf } from '@core/store/actionCreator';

export const loadingAction = {
  showOverlayLoading: (text?: string, canLeave?: boolean) =>
    ({ type: 'SHOW_OVERLAY_LOADING', text, canLeave }) as const,
  leaveOverlay: () => ({ type: 'LEAVE_OVERLAY' }) as const,
  hideOverlayLoading: () => ({ type: 'HIDE_OVERLAY_LOADING' }) as const,
};

export type LoadingAction = ActionsOf<typeof loadingAction>;
