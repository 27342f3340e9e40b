import { useEffect, useLayoutEffect, useRef, type RefObject } from 'react';
import type { TextInput } from 'react-native';
import type { Growth } from './growth';

/** In browsers, text areas don't grow by themselves, so the height is set after each change of the text. */
export function useGrowth(
  field: RefObject<TextInput | null>,
  { text, grows, onHeightChange, maxHeight }: Growth,
) {
  const report = useRef(onHeightChange);
  useEffect(() => {
    report.current = onHeightChange;
  });
  useLayoutEffect(() => {
    const area: unknown = field.current;
    if (!grows || !(area instanceof HTMLTextAreaElement)) return;
    const height = fitToText(area, maxHeight);
    report.current?.(height);
  }, [field, text, grows, maxHeight]);
  return maxHeight === undefined ? {} : { rows: 1 };
}

function fitToText(area: HTMLTextAreaElement, maxHeight = Infinity): number {
  area.style.minHeight = '0';
  area.style.height = '0';
  const height = area.scrollHeight;
  area.style.height = '';
  area.style.minHeight = `${Math.min(height, maxHeight)}px`;
  return height;
}
