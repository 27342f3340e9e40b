import { withReset } from '@core/store/wrappers';

/** Clears the state when the resident signs out or doesn't belong to the home any more. */
export const clearedWithHome = withReset(['DEAUTH', 'LEAVE_HOME']);
