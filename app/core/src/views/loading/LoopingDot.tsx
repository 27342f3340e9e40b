import React, { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { BEAT, LAG, type LoopingDotProps } from './loopingDots';
import { useNativeDriver } from '../phone/motion';
import { isMotionReduced } from '../phone/motionSetting';

export function LoopingDot({ color, size, jump, index }: LoopingDotProps) {
  const [up] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isMotionReduced()) return;
    const to = (toValue: number) =>
      Animated.timing(up, { toValue, duration: 0.25 * BEAT, useNativeDriver, isInteraction: false });
    const loop = Animated.loop(
      Animated.sequence([
        Animated.delay(index * LAG),
        to(1),
        to(0),
        Animated.delay(0.5 * BEAT - index * LAG),
      ]),
    );
    loop.start();
    return () => loop.stop();
  }, [up, index]);

  const moving = jump
    ? { transform: [{ translateY: Animated.multiply(up, -1.4 * size) }] }
    : { opacity: up.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] }) };
  return (
    <Animated.View
      style={[{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }, moving]}
    />
  );
}
