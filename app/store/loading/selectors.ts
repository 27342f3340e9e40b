import type { RootState } from '../state';

export const isOverlayLoadingShown = (state: RootState) => state.loading.overlayLoading;
export const canLeaveOverlay = (state: RootState) => !!state.loading.canLeave;
export const getOverlayText = (state: RootState) => state.loading.text;
