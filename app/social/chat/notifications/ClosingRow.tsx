import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { glide } from '@core/views/phone/motion';

type Props = PropsWithChildren<{ isOpen: boolean }>;

/**
 * A list row that closes slowly when it is removed, and opens when it comes back, so that the rows below don't jump.
 * React Native's LayoutAnimation does this too, but crashes Android when a list removes rows, and does nothing in
 * browsers.
 */
export function ClosingRow({ isOpen, children }: Props) {
  const [part] = useState(() => new Animated.Value(Number(isOpen)));
  const [height, setHeight] = useState<number>();
  const [isDrawn, setDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setDrawn(true);

  const wasOpen = useRef(isOpen);
  useEffect(() => {
    if (wasOpen.current === isOpen) return;
    wasOpen.current = isOpen;
    const movement = glide(part, Number(isOpen), { easing: Easing.inOut(Easing.ease), native: false });
    movement.start(({ finished }) => finished && setDrawn(isOpen));
  }, [part, isOpen]);

  /** In a browser everything on a covered screen is 0 high. */
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    layout.height > 0 && setHeight(layout.height);

  if (!isDrawn) return null;
  const current = height === undefined ? undefined : Animated.multiply(part, height);
  return (
    <Animated.View style={[styles.row, { height: current }]}>
      <View onLayout={measure}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ row: { overflow: 'hidden' } });
