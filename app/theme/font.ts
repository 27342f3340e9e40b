import { styles } from '@core/styles';
import { fallbackFonts } from './fallbackFonts';

/** On a small phone the smallest sizes would no longer be legible. */
const SMALLEST = 12;
/** Fifteen letters of this size fill a line. Text grows with the resident's setting up to it, or words would break. */
const LARGEST = 0.086 * styles.dimension.fullWidth;

function sizeOf(percent: number) {
  const size = Math.max(SMALLEST, styles.responsiveFontSize(percent));
  const shown = Math.min(size * styles.fontScale, Math.max(size, LARGEST));
  return shown / styles.fontScale; // the phone multiplies it again
}

export const font = {
  size: {
    xxxxl: sizeOf(10),
    xxxl: sizeOf(8),
    xxl2: sizeOf(6),
    xxl: sizeOf(4),
    xl2: sizeOf(3.5),
    xl: sizeOf(2.85),
    l: sizeOf(2.4),
    m: sizeOf(2),
    s: sizeOf(1.68),
    xs: sizeOf(1.54),
    xxs: sizeOf(1.37),
    xxxs: sizeOf(1.2),
  },
  type: {
    bold: `Montserrat-Bold${fallbackFonts}`,
    semiBold: `Montserrat-SemiBold${fallbackFonts}`,
    medium: `Montserrat-Medium${fallbackFonts}`,
    regular: `Montserrat-Regular${fallbackFonts}`,
  },
} as const;
