import type { TextInput } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/** Leads from one field of a form to the next; the last one closes the keyboard. */
export function focusNextField(field: TextInput) {
  KeyboardController.setFocusTo('next');
  setTimeout(() => field.isFocused() && field.blur(), 100); // it was the last
}
