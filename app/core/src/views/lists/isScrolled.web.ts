import type { GestureResponderEvent } from 'react-native';

/** Whether what the finger touches has been scrolled, so that pulling it down scrolls it back. */
export function isScrolled({ target }: GestureResponderEvent): boolean {
  for (let element = target as unknown as Element | null; element; element = element.parentElement)
    if (element.scrollTop > 0) return true;
  return false;
}
