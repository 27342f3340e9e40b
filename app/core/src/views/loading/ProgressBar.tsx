import React, { useImperativeHandle, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { styles as core } from '@core/styles';
import { glide } from '../phone/motion';

export type ProgressBarHandle = { step: (index: number) => void };

export type ProgressBarProps = {
  ref?: React.Ref<ProgressBarHandle>;
  numberOfSteps: number;
  progressBackgroundColor?: string;
  progressIndicatorBackgroundColor?: string;
};

const { fullWidth } = core.dimension;

/** The progress of a wizard. The screen sets it with `step`, from 0 to the number of steps less one. */
export function ProgressBar({
  ref,
  numberOfSteps,
  progressBackgroundColor: backgroundColor,
  progressIndicatorBackgroundColor: indicatorColor,
}: ProgressBarProps) {
  const [place] = useState(() => new Animated.Value(0));
  const [current, setCurrent] = useState(0);
  useImperativeHandle(
    ref,
    () => ({
      step(index) {
        setCurrent(index);
        glide(place, index, { duration: 320, easing: Easing.inOut(Easing.quad) }).start();
      },
    }),
    [place],
  );
  const translateX = place.interpolate({
    inputRange: [0, numberOfSteps - 1],
    outputRange: [fullWidth / numberOfSteps - fullWidth, 0],
  });
  return (
    <View
      accessible
      role="progressbar"
      aria-label={`Step ${current + 1} of ${numberOfSteps}`}
      aria-valuemin={1}
      aria-valuemax={numberOfSteps}
      aria-valuenow={current + 1}
      style={[styles.bar, { backgroundColor }]}
    >
      <Animated.View
        testID="progressIndicator"
        style={[styles.indicator, { backgroundColor: indicatorColor, transform: [{ translateX }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: fullWidth, height: core.size.progressBarHeight, overflow: 'hidden' },
  indicator: { width: '100%', height: '100%' },
});
