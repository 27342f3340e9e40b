import type { ActionsOf } from '@core/store/actionCreator';
import type { AppStateStatus } from 'react-native';

export const appstateAction = {
  appStateChange: (nextState: AppStateStatus) => ({ type: 'APP_STATE_CHANGE', nextState }) as const,
  onBackground: () => ({ type: 'ON_BACKGROUND' }) as const,
  onBackToForeground: () => ({ type: 'ON_BACK_TO_FOREGROUND' }) as const,
  /** Settings are known, and the workers of the enabled features are running. */
  onFirstRun: () => ({ type: 'ON_FIRST_RUN' }) as const,
};

export type AppstateAction = ActionsOf<typeof appstateAction>;
