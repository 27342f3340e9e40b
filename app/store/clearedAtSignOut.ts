import { withReset } from '@core/store/wrappers';

/** For a slice with a record of its own, which can only be cleared inside of it. What somebody wrote waits: `belongings.ts`. */
export const clearedAtSignOut = withReset('DEAUTH');
