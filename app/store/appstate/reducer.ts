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
  /** How often the app came back to the foreground: what was read before may be hours old. */
  returns: number;
};

const initialState: AppState = { state: 'active', returns: 0 };

export function appstateReducer(state = initialState, action: AppstateAction): AppState {
  switch (action.type) {
    case 'APP_STATE_CHANGE':
      return { ...state, state: action.nextState };
    case 'ON_BACK_TO_FOREGROUND':
      return { ...state, returns: state.returns + 1 };
    default:
      return state;
  }
}
