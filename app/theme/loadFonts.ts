import { loadAsync } from 'expo-font';
import { fontFiles } from './fontFiles';

/** Resolves when the fonts are loaded. Nothing where the first render doesn't wait for them. */
export const loadFonts = (): Promise<void> | undefined => loadAsync(fontFiles);
