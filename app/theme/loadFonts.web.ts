import { addBrowserFont } from '@core/platform/browserFont';
import { fontFiles } from './fontFiles';

/** Browsers use their own fonts until the app's have loaded. */
export function loadFonts(): undefined {
  for (const [family, file] of Object.entries(fontFiles)) void addBrowserFont(family, String(file));
}
