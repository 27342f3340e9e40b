import type { RefObject } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

export type Growth = {
  text: string;
  /** Only multi-line fields grow. */
  grows: boolean;
  onHeightChange?: (height: number) => void;
  /** With a height in its style the field begins with one line, and scrolls when its text is higher. */
  maxHeight?: number;
};

/** On phones a text field grows with its text by itself. */
export const useGrowth = (
  _field: RefObject<TextInput | null>,
  { onHeightChange }: Growth,
): Pick<TextInputProps, 'onContentSizeChange'> => ({
  onContentSizeChange: (event) => onHeightChange?.(event.nativeEvent.contentSize.height),
});
