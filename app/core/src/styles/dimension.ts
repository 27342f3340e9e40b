import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { os } from '../platform/os';

const window = Dimensions.get('window');
const androidStatusBar = os === 'android' ? (StatusBar.currentHeight ?? 0) : 0;

/** A window of this width or more isn't a phone's. The app is then shown in a frame of a phone's size. */
export const WIDE_WINDOW = 600;
const phone = { width: 390, height: 844 };
const frame =
  window.width < WIDE_WINDOW ? window : { width: phone.width, height: Math.min(phone.height, window.height) };

/** Measured only once, because nearly every size in the app is a fraction of one of these two. */
export const dimension = {
  fullHeight: frame.height - androidStatusBar,
  fullWidth: frame.width,
};

/** A percentage of the screen's diagonal, to one decimal. */
export function responsiveFontSize(percent: number): number {
  const diagonal = Math.hypot(dimension.fullHeight, dimension.fullWidth);
  return Math.round((diagonal * percent) / 10) / 10;
}

export const getStatusBarHeight = () => initialWindowMetrics?.insets.top ?? androidStatusBar;
export const getHeaderHeightWithoutStatusBar = () => (os === 'ios' ? 44 : 56);
export const getHeaderHeight = () => getStatusBarHeight() + getHeaderHeightWithoutStatusBar();
