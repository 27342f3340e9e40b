import { useState } from 'react';
import { Animated } from 'react-native';
import { styles as core } from '@core/styles';
import { useNativeDriver } from '../phone/motion';
import { IMAGE_SIZE } from './ImageViewer';

export const HEADER_HEIGHT =
  core.getStatusBarHeight() + 0.02 * core.dimension.fullHeight + core.getHeaderHeight();

/** For pictures at the head of a scrolled screen: they leave it more slowly than the content, which scrolls over them. */
export function useParallax() {
  const [offset] = useState(() => new Animated.Value(0));
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver }),
  );
  const translateY = Animated.multiply(offset, HEADER_HEIGHT / (IMAGE_SIZE - HEADER_HEIGHT));
  return { scroll: { onScroll, scrollEventThrottle: 16 }, pictures: { transform: [{ translateY }] } };
}
