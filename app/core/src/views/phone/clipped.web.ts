import type { clipped as phone } from './clipped';

/** With `overflow: hidden` a browser still scrolls a focused element into view, and moves the pages aside. */
const clip: object = { overflow: 'clip' };
export const clipped: typeof phone = clip;
