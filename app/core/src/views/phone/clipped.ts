import type { ViewStyle } from 'react-native';

/** Shows only what lies inside: for pages that stand beside each other. */
export const clipped: ViewStyle = { overflow: 'hidden' };
