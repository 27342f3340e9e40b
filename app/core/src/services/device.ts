import { Platform } from 'react-native';
import { os } from '../platform/os';
import { dimension } from '../styles/dimension';

const isIos = () => os === 'ios';
const isPhone = !Platform.isTV && !(Platform.OS === 'ios' && Platform.isPad);
const longestSide = Math.max(dimension.fullHeight, dimension.fullWidth);

export const device = {
  /** What a screen leaves free for the bar at the bottom of an iPhone without a home button. */
  IPHONE_X_BOTTOM_SPACE: 36,
  /** Every iPhone with that bar is at least 812 points high, every other one at most 736. */
  isIPhoneXAndAbove: (): boolean => isIos() && isPhone && longestSide >= 812,
  isAndroid: (): boolean => os === 'android',
  isIos,
};
