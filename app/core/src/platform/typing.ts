import { Keyboard } from 'react-native';

/** Calls back when the keyboard appears, which takes half of the screen. */
export function onTyping(listener: () => void): () => void {
  const subscription = Keyboard.addListener('keyboardDidShow', listener);
  return () => subscription.remove();
}
