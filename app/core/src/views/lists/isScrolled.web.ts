import type { GestureResponderEvent } from 'react-native';

/** Whether the touched content is scrolled down: pulling it then scrolls it back instead of moving the sheet. */
export function isScrolled({ target }: GestureResponderEvent): boolean {
  for (let element = target as unknown as Element | null; element; element = element.parentElement)
    if (element.scrollTop > 0) return true;
  return false;
}
