import { appStyles } from '@/theme';

const { color, dimension, radius, shadowStyle, space, theme } = appStyles;
const width = 0.9 * dimension.fullWidth;

/** Shared by all cards of the marketplace. */
export const cardFrame = {
  width,
  padding: space.m,
  borderRadius: radius.s,
  backgroundColor: color.screenBg,
  ...shadowStyle,
} as const;

/** Under a card's title. */
export const accentLine = { width: width / 9, height: 4, backgroundColor: theme.accent } as const;
