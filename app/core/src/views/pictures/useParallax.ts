import { useState } from 'react';
import { Animated } from 'react-native';
import { styles as core } from '@core/styles';
import { useNativeDriver } from '../phone/motion';
import { IMAGE_SIZE } from './ImageViewer';

export const HEADER_HEIGHT =
  core.getStatusBarHeight() + 0.02 * core.dimension.fullHeight + core.getHeaderHeight();

/** Parallax for pictures at the top of a screen: they scroll more slowly than the content. */
export function useParallax() {
  const [offset] = useState(() => new Animated.Value(0));
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver }),
  );
  const translateY = Animated.multiply(offset, HEADER_HEIGHT / (IMAGE_SIZE - HEADER_HEIGHT));
  return { scroll: { onScroll, scrollEventThrottle: 16 }, pictures: { transform: [{ translateY }] } };
}
