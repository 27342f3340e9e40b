import type { RootState } from '../state';

export const isOverlayLoadingShown = (state: RootState) => state.loading.overlayLoading;
export const getOverlayText = (state: RootState) => state.loading.text;
