import { loadAsync } from 'expo-font';
import { fontFiles } from './fontFiles';

/** Ends when texts can be drawn in the app's type. Nothing where the first drawing doesn't wait for it. */
export const loadFonts = (): Promise<void> | undefined => loadAsync(fontFiles);
