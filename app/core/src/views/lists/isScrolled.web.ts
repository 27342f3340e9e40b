import type { GestureResponderEvent } from 'react-native';

/** Whether the touched content is scrolled down. Then swiping down scrolls it back up instead of closing the sheet. */
export function isScrolled({ target }: GestureResponderEvent): boolean {
  for (let element = target as unknown as Element | null; element; element = element.parentElement)
    if (element.scrollTop > 0) return true;
  return false;
}
