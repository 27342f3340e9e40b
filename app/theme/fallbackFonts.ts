/** Phones load the fonts before the first render. */
export const fallbackFonts = '';
