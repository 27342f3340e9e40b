import type { ActionsOf } from '@core/store/actionCreator';
import type { AppStateStatus } from 'react-native';

export const appstateAction = {
  appStateChange: (nextState: AppStateStatus) => ({ type: 'APP_STATE_CHANGE', nextState }) as const,
  onBackground: () => ({ type: 'ON_BACKGROUND' }) as const,
  onBackToForeground: () => ({ type: 'ON_BACK_TO_FOREGROUND' }) as const,
  /** Settings are known, and the workers of the enabled features are running. */
  onFirstRun: () => ({ type: 'ON_FIRST_RUN' }) as const,
  /** A notification was tapped, or a link: it tells of something that the app may not know. */
  onLinkFollowed: () => ({ type: 'ON_LINK_FOLLOWED' }) as const,
  /** The app is in sight and connected again, after a short time: only what could not be read is read now. */
  onReturn: () => ({ type: 'ON_RETURN' }) as const,
  /** Whatever was read before may be old, and is read again. */
  onNews: () => ({ type: 'ON_NEWS' }) as const,
};

export type AppstateAction = ActionsOf<typeof appstateAction>;
