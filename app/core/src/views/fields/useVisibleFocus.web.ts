import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Leaves a focus outside the view alone: following that of a sheet that is sliding away would shift the whole page. */
function showFocused({ nativeEvent: { target: view } }: { nativeEvent: { target?: unknown } }) {
  const field = document.activeElement;
  if (view instanceof HTMLElement && view.contains(field)) field?.scrollIntoView({ block: 'nearest' });
}

export const useVisibleFocus = (ref?: RefObject<ScrollView | null>) => ({ ref, onLayout: showFocused });
