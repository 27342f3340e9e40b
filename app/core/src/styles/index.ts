import { darken, lighten, readableOn, setAlpha } from './colour';
import {
  WIDE_WINDOW,
  dimension,
  getHeaderHeight,
  getHeaderHeightWithoutStatusBar,
  getStatusBarHeight,
  responsiveFontSize,
} from './dimension';
import { fontScale, oneLine, splitEnd, splitRow } from './largeText';
import { radius, raisedStyle, space, touchTarget } from './tokens';

const color = {
  shadow: 'rgba(0, 0, 0, 0.15)',
  thumbnailBg: 'rgba(0,0,0, 0.4)',
  loadingOverlay: 'rgba(255,255,255,0.9)',
  screenBg: '#ffffff',
  touchableBg: '#CDCDCD',
  photoDeleteBtnBg: '#000000',
  placeHolderText: '#C7C7CD',
} as const;

const around = (space: number) => ({ top: space, left: space, bottom: space, right: space });

const size = {
  thinLine: 1,
  /** Widens the touch area of small controls. */
  hitSlop: around(10),
  /** Makes the touch area of one line of text high enough for a thumb. */
  lineHitSlop: { top: 12, bottom: 12 },
  /** Widens the touch area of text links. */
  textHitSlop: around(20),
  progressBarHeight: 0.017 * dimension.fullHeight,
};

/** Distance between the screen's sides and its content. */
const edge = 0.07 * dimension.fullWidth;

const shadowStyle = {
  shadowOpacity: 1,
  shadowRadius: 4,
  shadowColor: color.shadow,
  shadowOffset: { width: 0, height: 2 },
  elevation: 3,
};

export const styles = {
  color,
  darken,
  lighten,
  setAlpha,
  readableOn,
  dimension,
  WIDE_WINDOW,
  responsiveFontSize,
  shadowStyle,
  raisedStyle,
  space,
  edge,
  radius,
  touchTarget,
  fontScale,
  oneLine,
  splitRow,
  splitEnd,
  size,
  getHeaderHeight,
  getHeaderHeightWithoutStatusBar,
  getStatusBarHeight,
};
