import React from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { BEAT, LAG, type LoopingDotProps } from './loopingDots';
import { isMotionReduced } from '../phone/motionSetting';

/** Uses a CSS animation, which stays smooth while JavaScript is busy. */
export const LoopingDot = ({ color, size, jump, index }: LoopingDotProps) => (
  <View
    style={[
      { width: size, height: size, borderRadius: size / 2, backgroundColor: color },
      !isMotionReduced() && [jump ? styles.jumping : styles.blinking, lag(index)],
    ]}
  />
);

const lag = (index: number) => ({ animationDelay: `${index * LAG}ms` }) as ViewStyle;

const loop = (down: object, up: object) =>
  ({
    animationKeyframes: { '0%, 50%, 100%': down, '25%': up },
    animationDuration: `${BEAT}ms`,
    animationIterationCount: 'infinite',
  }) as ViewStyle;

const styles = StyleSheet.create({
  jumping: loop({ transform: 'translateY(0%)' }, { transform: 'translateY(-140%)' }),
  blinking: loop({ opacity: 0.3 }, { opacity: 1 }),
});
