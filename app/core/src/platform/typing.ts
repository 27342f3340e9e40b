import { Keyboard } from 'react-native';

/** Tells when the resident begins to type: the keyboard takes half of the screen then. */
export function onTyping(listener: () => void): () => void {
  const subscription = Keyboard.addListener('keyboardDidShow', listener);
  return () => subscription.remove();
}
