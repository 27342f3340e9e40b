import { useEffect, useLayoutEffect, useRef, type RefObject } from 'react';
import type { TextInput } from 'react-native';
import type { Growth } from './growth';

/** A browser's text area keeps its height: here it follows the text. */
export function useGrowth(field: RefObject<TextInput | null>, { text, grows, onHeightChange }: Growth) {
  const report = useRef(onHeightChange);
  useEffect(() => {
    report.current = onHeightChange;
  });
  useLayoutEffect(() => {
    const area: unknown = field.current;
    if (!grows || !(area instanceof HTMLTextAreaElement)) return;
    const height = fitToText(area);
    report.current?.(height);
  }, [field, text, grows]);
  return {};
}

function fitToText(area: HTMLTextAreaElement): number {
  area.style.minHeight = '0';
  area.style.height = '0';
  const height = area.scrollHeight;
  area.style.height = '';
  area.style.minHeight = `${height}px`;
  return height;
}
