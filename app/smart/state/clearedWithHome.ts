import { withReset } from '@core/store/wrappers';

/** Nobody keeps the doors and codes of a home that isn't theirs any more, or that the next resident doesn't have. */
export const clearedWithHome = withReset(['DEAUTH', 'LEAVE_HOME']);
