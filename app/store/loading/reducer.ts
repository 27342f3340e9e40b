import type { LoadingAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    loading: LoadingState;
  }
  interface SliceActions {
    loading: LoadingAction;
  }
}

export type LoadingState = { overlayLoading: boolean; text?: string };

const initialState: LoadingState = { overlayLoading: false };

export function loadingReducer(state = initialState, action: LoadingAction): LoadingState {
  switch (action.type) {
    case 'SHOW_OVERLAY_LOADING':
      return { overlayLoading: true, text: action.text };
    case 'HIDE_OVERLAY_LOADING':
      return { ...state, overlayLoading: false };
    default:
      return state;
  }
}
