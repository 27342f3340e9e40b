import type { GestureResponderEvent } from 'react-native';

/** On phones a scroll view takes over the gesture by itself. */
export const isScrolled = (_: GestureResponderEvent) => false;
