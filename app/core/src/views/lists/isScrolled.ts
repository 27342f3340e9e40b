import type { GestureResponderEvent } from 'react-native';

/** On phones a list that scrolls takes the finger over by itself. */
export const isScrolled = (_: GestureResponderEvent) => false;
