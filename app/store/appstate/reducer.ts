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

export type AppState = { state: AppStateStatus };

const initialState: AppState = { state: 'active' };

export function appstateReducer(state = initialState, action: AppstateAction): AppState {
  return action.type === 'APP_STATE_CHANGE' ? { state: action.nextState } : state;
}
