import { createLiveValue } from '@core/hooks/liveValue';

/** How far a banner above the whole shell pushes its headers down; 0 without one. */
export const bannerHeight = createLiveValue(0);
