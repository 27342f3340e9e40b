import { darken, lighten, readableOn, setAlpha } from './colour';
import {
  dimension,
  getHeaderHeight,
  getHeaderHeightWithoutStatusBar,
  getStatusBarHeight,
  responsiveFontSize,
} from './dimension';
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
  /** Widens the touch area of text links. */
  textHitSlop: around(20),
  progressBarHeight: 0.017 * dimension.fullHeight,
};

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
  responsiveFontSize,
  shadowStyle,
  raisedStyle,
  space,
  radius,
  touchTarget,
  size,
  getHeaderHeight,
  getHeaderHeightWithoutStatusBar,
  getStatusBarHeight,
};
