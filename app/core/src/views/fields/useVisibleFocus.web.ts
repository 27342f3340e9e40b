import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

export const useVisibleFocus = (ref?: RefObject<ScrollView | null>) => ({
  ref,
  onLayout: () => document.activeElement?.scrollIntoView({ block: 'nearest' }),
});
