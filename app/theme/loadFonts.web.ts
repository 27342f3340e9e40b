import { FontDisplay, loadAsync } from 'expo-font';
import { fontFiles } from './fontFiles';

/** Doesn't hold up the first drawing: the browser shows its own type until the app's arrives. */
export async function loadFonts(): Promise<void> {
  const faces = Object.entries(fontFiles).map(([family, uri]) => [
    family,
    { uri, display: FontDisplay.SWAP },
  ]);
  loadAsync(Object.fromEntries(faces)).catch(() => undefined);
}
