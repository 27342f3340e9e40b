import { loadAsync } from 'expo-font';
import { fontFiles } from './fontFiles';

/** Resolves when texts can be drawn in the app's type. */
export const loadFonts = () => loadAsync(fontFiles);
