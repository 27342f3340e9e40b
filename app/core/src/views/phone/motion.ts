import { Animated, Easing, Platform } from 'react-native';
import { isMotionReduced } from './motionSetting';

// All animations of the shared views start here, so that each follows the reduced-motion setting.

export const useNativeDriver = Platform.OS !== 'web';

type Glide = { duration?: number; easing?: (value: number) => number; native?: boolean };

export const glide = (
  value: Animated.Value,
  toValue: number,
  { duration = 240, easing = Easing.out(Easing.cubic), native = useNativeDriver }: Glide = {},
) =>
  Animated.timing(value, {
    toValue,
    duration: isMotionReduced() ? 0 : duration,
    easing,
    useNativeDriver: native,
  });

export const settle = (value: Animated.Value, toValue: number) =>
  isMotionReduced()
    ? glide(value, toValue)
    : Animated.spring(value, { toValue, bounciness: 0, speed: 20, useNativeDriver });
