import type { GestureResponderEvent } from 'react-native';

/** Not needed on phones, where a scroll view takes over the gesture by itself. */
export const isScrolled = (_: GestureResponderEvent) => false;
