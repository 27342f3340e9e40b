import { withReset } from '@core/store/wrappers';

/**
 * For a slice that is stored under its own key, which the root reducer can't clear. Drafts are kept: see
 * `belongings.ts`.
 */
export const clearedAtSignOut = withReset('DEAUTH');
