import { fontFiles } from './fontFiles';

/** The browser shows its own type until the app's arrives. */
export function loadFonts(): undefined {
  for (const [family, file] of Object.entries(fontFiles))
    document.fonts.add(new FontFace(family, `url(${file})`, { display: 'swap' }));
}
