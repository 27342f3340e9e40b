import type { clipped as phone } from './clipped';

/** What is merely hidden a browser still scrolls to, and moves the page aside, to show what it focuses. */
const clip: object = { overflow: 'clip' };
export const clipped: typeof phone = clip;
