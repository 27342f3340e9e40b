import type { LoadingAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    loading: LoadingState;
  }
  interface SliceActions {
    loading: LoadingAction;
  }
}

export type LoadingState = {
  overlayLoading: boolean;
  text?: string;
  /** The overlay has a "Cancel" button. */
  canLeave?: boolean;
};

const initialState: LoadingState = { overlayLoading: false };

export function loadingReducer(state = initialState, action: LoadingAction): LoadingState {
  switch (action.type) {
    case 'SHOW_OVERLAY_LOADING':
      return { overlayLoading: true, text: action.text, canLeave: action.canLeave ?? state.canLeave };
    case 'HIDE_OVERLAY_LOADING':
      return { overlayLoading: false, text: state.text };
    default:
      return state;
  }
}
