/** Used by browsers until the app's fonts have loaded. */
export const fallbackFonts = ', system-ui, sans-serif';
