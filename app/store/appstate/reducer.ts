import type { AppStateStatus } from 'react-native';
import type { AppstateAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    appstate: AppState;
  }
  interface SliceActions {
    appstate: AppstateAction;
  }
}

export type AppState = {
  state: AppStateStatus;
  /** How often `onNews` and `onReturn` were dispatched, so that a covered screen notices later that it missed one. */
  news: number;
  returns: number;
};

const initialState: AppState = { state: 'active', news: 0, returns: 0 };

export function appstateReducer(state = initialState, action: AppstateAction): AppState {
  switch (action.type) {
    case 'APP_STATE_CHANGE':
      return { ...state, state: action.nextState };
    case 'ON_RETURN':
      return { ...state, returns: state.returns + 1 };
    case 'ON_NEWS':
      return { ...state, news: state.news + 1 };
    default:
      return state;
  }
}
