import { shallowEqual as isEqual } from 'react-redux';
import type { MobileSettings } from '@core/api/types';
import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { withPersist } from '@core/store/withPersist';
import { clearedAtSignOut } from '../clearedAtSignOut';
import type { SetupAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    setup: SetupState;
  }
  interface SliceActions {
    setup: SetupAction;
  }
}

export type SetupState = { completed: boolean; settings: MobileSettings };

const initialState: SetupState = { completed: false, settings: {} };

function reducer(state = initialState, action: SetupAction): SetupState {
  switch (action.type) {
    case 'SETUP_SUCCESS':
      // Keeps the old object when nothing has changed, so that no screen renders again.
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

export const setupReducer = withPersist<SetupState>({ key: 'setup', storage, keep: ['settings'] })(
  clearedAtSignOut(reducer),
);
