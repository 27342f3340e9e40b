import { loadAsync } from 'expo-font';
import { fontFiles } from './fontFiles';

/** Resolves when the fonts are loaded. Returns nothing if the first render shouldn't wait for them. */
export const loadFonts = (): Promise<void> | undefined => loadAsync(fontFiles);
