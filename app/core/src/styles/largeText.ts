import { PixelRatio } from 'react-native';
import { space } from './tokens';

// Residents set the size of texts on their phone, up to three times the usual one. Like the window it is taken once.

export const fontScale = PixelRatio.getFontScale();
const isLarge = fontScale > 1.1;

/** For names that are cut to one line where there is no room: large text gets a second one. */
export const oneLine = isLarge ? 2 : 1;

/** "This", and at its right "that", which moves below when large text leaves no room beside it. */
export const splitRow = {
  flexDirection: 'row',
  flexWrap: isLarge ? 'wrap' : 'nowrap',
  alignItems: 'center',
  alignContent: 'center', // a line that wraps isn't centred by `alignItems`
  justifyContent: 'space-between',
  columnGap: space.m,
  rowGap: space.xs,
} as const;

/** For "that" when it has several lines: they end at the right, also where large text has moved them below. */
export const splitEnd = { alignItems: 'flex-end', marginLeft: 'auto' } as const;
