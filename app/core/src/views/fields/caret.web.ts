import type { NativeSyntheticEvent, TextInputChangeEventData } from 'react-native';

export function getCaret({ nativeEvent }: NativeSyntheticEvent<TextInputChangeEventData>): number {
  const field: unknown = nativeEvent.target;
  const caret = field instanceof HTMLInputElement ? field.selectionEnd : null;
  return caret ?? nativeEvent.text.length;
}
