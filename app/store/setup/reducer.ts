import { shallowEqual as isEqual } from 'react-redux';
import type { MobileSettings } from '@core/api/types';
import type { SetupAction } from './actions';

export type SetupState = { completed: boolean; settings: MobileSettings };

const initialState: SetupState = { completed: false, settings: {} };

export function setupReducer(state = initialState, action: SetupAction): SetupState {
  switch (action.type) {
    case 'SETUP_SUCCESS':
      // The same ones again leave the screens that are made of them alone.
      return {
        completed: true,
        settings: isEqual(state.settings, action.settings) ? state.settings : action.settings,
      };
    case 'SETUP_ERROR':
      return { ...state, completed: true };
    default:
      return state;
  }
}
