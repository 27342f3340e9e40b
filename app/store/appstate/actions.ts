import type { ActionsOf } from '@core/store/actionCreator';
import type { AppStateStatus } from 'react-native';

export const appstateAction = {
  appStateChange: (nextState: AppStateStatus) => ({ type: 'APP_STATE_CHANGE', nextState }) as const,
  onBackground: () => ({ type: 'ON_BACKGROUND' }) as const,
  onBackToForeground: () => ({ type: 'ON_BACK_TO_FOREGROUND' }) as const,
  /** Settings are known, and the workers of the enabled features are running. */
  onFirstRun: () => ({ type: 'ON_FIRST_RUN' }) as const,
  /** A notification or a link was tapped: it may be about something that the app hasn't read yet. */
  onLinkFollowed: () => ({ type: 'ON_LINK_FOLLOWED' }) as const,
  /** Back in the foreground and online after a short absence. Only data that couldn't be read before are read now. */
  onReturn: () => ({ type: 'ON_RETURN' }) as const,
  /** Everything that was read so far may be out of date, and is read again. */
  onNews: () => ({ type: 'ON_NEWS' }) as const,
};

export type AppstateAction = ActionsOf<typeof appstateAction>;
