import type { NativeSyntheticEvent, TextInputChangeEventData } from 'react-native';

type Change = TextInputChangeEventData & { selection?: { end: number } };

/** Where the caret stands after a change of the text. */
export const getCaret = ({ nativeEvent }: NativeSyntheticEvent<Change>) =>
  nativeEvent.selection?.end ?? nativeEvent.text.length;
