// The browser downloads them: Latin letters only and compressed, 20 kB each in place of 330 kB.
/* eslint-disable @typescript-eslint/no-require-imports -- Metro takes in files by require */
export const fontFiles = {
  'Montserrat-Bold': require('@fontsource/montserrat/files/montserrat-latin-700-normal.woff2'),
  'Montserrat-SemiBold': require('@fontsource/montserrat/files/montserrat-latin-600-normal.woff2'),
  'Montserrat-Medium': require('@fontsource/montserrat/files/montserrat-latin-500-normal.woff2'),
  'Montserrat-Regular': require('@fontsource/montserrat/files/montserrat-latin-400-normal.woff2'),
};
