import React, { useEffect, useState } from 'react';
import { Animated, StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { styles as core } from '@core/styles';
import { glide } from '../phone/motion';
import { Touchable } from './Touchable';

type Props = {
  /** Stands beside the thumb. */
  text: string;
  value: boolean;
  onPress?: () => void;
  narrow?: boolean;
  trackColor: string;
  thumbColor: string;
  textColor: string;
  textStyle?: StyleProp<TextStyle>;
  /** What is switched, for screen readers. */
  accessibilityLabel?: string;
  disabled?: boolean;
  testID?: string;
};

const HEIGHT = Math.max(28, 0.03 * core.dimension.fullHeight);
const INSET = 2;
const THUMB = HEIGHT - 2 * INSET;
const room = (core.touchTarget - HEIGHT) / 2;

/** An on/off switch. Thumb and text change places whenever `value` does. */
export function TextSwitch(props: Props) {
  const { text, value, narrow = false, trackColor, thumbColor, textColor, textStyle, ...touchable } = props;
  const width = (narrow ? 0.15 : 0.32) * core.dimension.fullWidth;
  const [on] = useState(() => new Animated.Value(value ? 1 : 0));
  useEffect(() => {
    const slide = glide(on, value ? 1 : 0, { duration: 200 });
    slide.start();
    return () => slide.stop();
  }, [on, value]);
  const between = (off: number, onPosition: number) => ({
    transform: [{ translateX: on.interpolate({ inputRange: [0, 1], outputRange: [off, onPosition] }) }],
  });

  return (
    <Touchable
      accessibilityLabel={text}
      {...touchable}
      role="switch"
      aria-checked={value}
      activeOpacity={1}
      hitSlop={{ top: room, bottom: room }}
      style={[styles.track, { width, backgroundColor: trackColor }]}
    >
      <Animated.Text
        numberOfLines={1}
        allowFontScaling={false}
        style={[styles.text, { width: width - HEIGHT, color: textColor }, textStyle, between(THUMB, 0)]}
      >
        {text}
      </Animated.Text>
      <Animated.View
        style={[styles.thumb, { backgroundColor: thumbColor }, between(INSET, width - THUMB - INSET)]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  track: { height: HEIGHT, borderRadius: HEIGHT / 2, justifyContent: 'center' },
  text: { textAlign: 'center' },
  thumb: { ...core.shadowStyle, position: 'absolute', width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
});
