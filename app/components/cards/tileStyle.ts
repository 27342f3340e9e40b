import { appStyles } from '@/theme';

const { color, dimension } = appStyles;

export const ITEM_HEIGHT = Math.max(appStyles.touchTarget, 0.078 * dimension.fullHeight);

/** The shape of a portal tile and of a row of the payments screens. */
export const itemGeneralStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  minHeight: ITEM_HEIGHT,
  width: 0.92 * dimension.fullWidth,
  paddingHorizontal: 0.06 * dimension.fullWidth,
  marginVertical: 0.013 * dimension.fullHeight,
  marginTop: 6,
  backgroundColor: color.screenBg,
} as const;
