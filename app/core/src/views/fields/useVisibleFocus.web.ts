import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Scrolls only this view: `scrollIntoView` would also shift the whole page while a closing sheet has the focus. */
function showFocused({ nativeEvent }: { nativeEvent: object }) {
  const { target: view } = nativeEvent as { target: HTMLElement };
  const field = document.activeElement;
  if (!field || !view.contains(field)) return;
  const hidden = field.getBoundingClientRect().bottom - view.getBoundingClientRect().bottom;
  if (hidden > 0) view.scrollTop += hidden;
}

export const useVisibleFocus = (ref?: RefObject<ScrollView | null>) => ({ ref, onLayout: showFocused });
