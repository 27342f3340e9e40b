import { withReset } from '@core/store/wrappers';

/** Nothing that belongs to one resident outlives the sign-out. */
export const clearedAtSignOut = withReset('DEAUTH');
