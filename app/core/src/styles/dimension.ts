import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { os } from '../platform/os';

const window = Dimensions.get('window');
const androidStatusBar = os === 'android' ? (StatusBar.currentHeight ?? 0) : 0;

/** Taken once: nearly every size in the app is a fraction of one of these two. */
export const dimension = {
  fullHeight: window.height - androidStatusBar,
  fullWidth: window.width,
};

/** A percentage of the screen's diagonal, to one decimal. */
export function responsiveFontSize(percent: number): number {
  const diagonal = Math.hypot(dimension.fullHeight, dimension.fullWidth);
  return Math.round((diagonal * percent) / 10) / 10;
}

export const getStatusBarHeight = () => initialWindowMetrics?.insets.top ?? androidStatusBar;
export const getHeaderHeightWithoutStatusBar = () => (os === 'ios' ? 44 : 56);
export const getHeaderHeight = () => getStatusBarHeight() + getHeaderHeightWithoutStatusBar();
