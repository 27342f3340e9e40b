import type { LayoutChangeEvent } from 'react-native';

/**
 * A list whose row is pressed while it still scrolls is covered when it looks where it stands: at its beginning, says the
 * browser. When it is shown again, it has to look once more, or the rows in sight stay blank.
 */
export function findPlace({ nativeEvent }: LayoutChangeEvent) {
  const { target } = nativeEvent as unknown as { target: Element };
  if (target.scrollTop > 0) target.dispatchEvent(new Event('scroll'));
}
