import { FontDisplay, loadAsync } from 'expo-font';
import { fontFiles } from './fontFiles';

/** The browser shows its own type until the app's arrives. */
export function loadFonts(): undefined {
  const faces = Object.entries(fontFiles).map(([family, uri]) => [
    family,
    { uri, display: FontDisplay.SWAP },
  ]);
  loadAsync(Object.fromEntries(faces)).catch(() => undefined);
}
