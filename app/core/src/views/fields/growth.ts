import type { RefObject } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

export type Growth = {
  text: string;
  /** Only multi-line fields grow. */
  grows: boolean;
  onHeightChange?: (height: number) => void;
  /** A field with it begins with one line, and scrolls when its text is higher. Its style says so too. */
  maxHeight?: number;
};

/** Phones make a text field as high as its text by themselves. */
export const useGrowth = (
  _field: RefObject<TextInput | null>,
  { onHeightChange }: Growth,
): Pick<TextInputProps, 'onContentSizeChange'> => ({
  onContentSizeChange: (event) => onHeightChange?.(event.nativeEvent.contentSize.height),
});
