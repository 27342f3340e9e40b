import { addBrowserFont } from '@core/platform/browserFont';
import { fontFiles } from './fontFiles';

/** The browser shows its own type until the app's arrives. */
export function loadFonts(): undefined {
  for (const [family, file] of Object.entries(fontFiles)) void addBrowserFont(family, String(file));
}
