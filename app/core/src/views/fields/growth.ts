import type { RefObject } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

export type Growth = {
  text: string;
  /** Only multi-line fields grow. */
  grows: boolean;
  onHeightChange?: (height: number) => void;
  /** A field with a height in its style starts with one line, grows to that height and then scrolls. */
  maxHeight?: number;
};

/** On phones, text fields grow by themselves. */
export const useGrowth = (
  _field: RefObject<TextInput | null>,
  { onHeightChange }: Growth,
): Pick<TextInputProps, 'onContentSizeChange'> => ({
  onContentSizeChange: (event) => onHeightChange?.(event.nativeEvent.contentSize.height),
});
