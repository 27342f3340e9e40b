import { PixelRatio } from 'react-native';
import { space } from './tokens';

// Residents can set the text size on their phone, up to three times the usual one. It is read only once, like the size
// of the window.

export const fontScale = PixelRatio.getFontScale();
const isLarge = fontScale > 1.1;

/** The number of lines for names, which are cut off if they are longer. Large text gets a second line. */
export const oneLine = isLarge ? 2 : 1;

/**
 * A row of two items, at the left and at the right. The second one moves below if large text leaves no room beside the
 * first.
 */
export const splitRow = {
  flexDirection: 'row',
  flexWrap: isLarge ? 'wrap' : 'nowrap',
  alignItems: 'center',
  alignContent: 'center', // a line that wraps isn't centred by `alignItems`
  justifyContent: 'space-between',
  columnGap: space.m,
  rowGap: space.xs,
} as const;

/**
 * For the second item of a `splitRow` if it has several lines: they are aligned to the right, also below the first
 * item.
 */
export const splitEnd = { alignItems: 'flex-end', marginLeft: 'auto' } as const;
