import type { NativeSyntheticEvent, TextInputChangeEventData } from 'react-native';

type Change = TextInputChangeEventData & { selection?: { end: number } };

/** The position of the caret after the text was changed. */
export const getCaret = ({ nativeEvent }: NativeSyntheticEvent<Change>) =>
  nativeEvent.selection?.end ?? nativeEvent.text.length;
