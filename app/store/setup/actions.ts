import type { ActionsOf } from '@core/store/actionCreator';
import type { MobileSettings } from '@core/api/types';

export const setupAction = {
  /** Fetches what the property offers this resident and starts the features' workers. */
  setup: () => ({ type: 'SETUP' }) as const,
  setupSuccess: (settings: MobileSettings) => ({ type: 'SETUP_SUCCESS', settings }) as const,
  setupError: () => ({ type: 'SETUP_ERROR' }) as const,
};

export type SetupAction = ActionsOf<typeof setupAction>;
