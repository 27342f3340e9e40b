import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const remember = (setting: boolean) => {
  isReduced = setting;
};

/** Whether the resident asked the phone for less movement. */
export const isMotionReduced = () => isReduced;

/** A phone takes a moment to tell its setting, so the root asks before anything moves. */
export function followMotionSetting() {
  void AccessibilityInfo.isReduceMotionEnabled().then(remember);
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', remember);
  return () => subscription.remove();
}
