import type { LayoutChangeEvent } from 'react-native';

/** Not needed on phones, where a list always knows how far it is scrolled. */
export const findPlace = (_: LayoutChangeEvent) => {};
