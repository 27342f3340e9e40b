/** A phone draws no text before the app's type is there. */
export const fallbackFonts = '';
