import { os } from '@core/platform/os';
import { styles } from '@core/styles';
import { fallbackFonts } from './fallbackFonts';

/** Smaller text would not be legible on a small phone. */
const SMALLEST = 12;
/**
 * At this size fifteen letters fill a line. The resident's text size setting doesn't enlarge text beyond it, or words
 * would break.
 */
const LARGEST = 0.086 * styles.dimension.fullWidth;

const usualSize = (percent: number) => Math.max(SMALLEST, styles.responsiveFontSize(percent));

function sizeOf(percent: number, largest = LARGEST) {
  const size = usualSize(percent);
  const shown = Math.min(size * styles.fontScale, Math.max(size, largest));
  return shown / styles.fontScale; // the phone multiplies it again
}

/** For the title in a screen's header, which grows only as long as it fits into one line. */
export function barTitleSize(title: string) {
  if (os === 'ios') return usualSize(2); // the iPhone draws it without the resident's setting
  const line = 0.8 * styles.dimension.fullWidth;
  return sizeOf(2, Math.min(0.053 * styles.dimension.fullWidth, line / (0.71 * title.length)));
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
