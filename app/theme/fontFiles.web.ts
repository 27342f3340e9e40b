// Browsers download the fonts, so these are compressed and have only Latin letters: 20 kB each instead of 330 kB.
/* eslint-disable @typescript-eslint/no-require-imports -- Metro bundles files by require */
export const fontFiles = {
  'Montserrat-Bold': require('@fontsource/montserrat/files/montserrat-latin-700-normal.woff2'),
  'Montserrat-SemiBold': require('@fontsource/montserrat/files/montserrat-latin-600-normal.woff2'),
  'Montserrat-Medium': require('@fontsource/montserrat/files/montserrat-latin-500-normal.woff2'),
  'Montserrat-Regular': require('@fontsource/montserrat/files/montserrat-latin-400-normal.woff2'),
};
