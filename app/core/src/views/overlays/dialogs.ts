import { Alert, Platform } from 'react-native';
import { createLiveValue, useLiveValue } from '../../hooks/liveValue';

// Dialogs that can be opened from anywhere, workers included. `DialogHost` shows them one at a time.

export type Choice = { text: string; style?: 'default' | 'cancel' | 'destructive'; onPress?: () => void };
export type Dialog = { kind: 'alert' | 'sheet'; title?: string; message?: string; choices: Choice[] };

const waiting = createLiveValue<readonly Dialog[]>([]);
const ask = (dialog: Dialog) => waiting.set([...waiting.get(), dialog]);

/** Phones show the system's dialog, browsers the app's. */
export function alert(title: string, message?: string, choices: Choice[] = [{ text: 'OK' }]) {
  if (Platform.OS === 'web') ask({ kind: 'alert', title, message, choices });
  else Alert.alert(title, message, choices);
}

export const confirm = (title: string, message?: string, ok = 'OK', style: Choice['style'] = 'default') =>
  new Promise<boolean>((done) =>
    alert(title, message, [
      { text: 'Cancel', style: 'cancel', onPress: () => done(false) },
      { text: ok, style, onPress: () => done(true) },
    ]),
  );

export const actionSheet = (choices: Choice[], title?: string) => ask({ kind: 'sheet', title, choices });

/** The dialog that is open. */
export const useDialog = (): Dialog | undefined => useLiveValue(waiting)[0];

/** Closes the dialog and carries out the choice. */
export function answerDialog(dialog: Dialog, choice?: Choice) {
  const others = waiting.get().filter((other) => other !== dialog);
  if (others.length === waiting.get().length) return; // a second press while the dialog closes
  waiting.set(others);
  choice?.onPress?.();
}
