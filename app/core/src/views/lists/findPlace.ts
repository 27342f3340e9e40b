import type { LayoutChangeEvent } from 'react-native';

/** On phones a list always knows how far it is scrolled. */
export const findPlace = (_: LayoutChangeEvent) => {};
