import type { LayoutChangeEvent } from 'react-native';

/**
 * If a row is pressed while its list is still scrolling, the next screen hides the list before it has read its scroll
 * position, and the browser reports 0. When the list is shown again, the position is read once more. Otherwise its rows
 * would be blank.
 */
export function findPlace({ nativeEvent }: LayoutChangeEvent) {
  const { target } = nativeEvent as unknown as { target: Element };
  if (target.scrollTop > 0) target.dispatchEvent(new Event('scroll'));
}
