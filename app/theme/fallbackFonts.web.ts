/** What the browser shows until the app's type has arrived. */
export const fallbackFonts = ', system-ui, sans-serif';
