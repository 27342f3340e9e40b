import type { ViewStyle } from 'react-native';

/** Hides what lies outside, for pages side by side. */
export const clipped: ViewStyle = { overflow: 'hidden' };
