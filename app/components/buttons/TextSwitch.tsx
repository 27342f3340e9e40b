import React, { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { glide } from '@core/views/phone/motion';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  /** Stands beside the thumb. */
  text: string;
  value: boolean;
  onPress?: () => void;
  narrow?: boolean;
  /** What is switched, for screen readers. */
  accessibilityLabel?: string;
  disabled?: boolean;
  testID?: string;
};

const { dimension, shadowStyle, text, touchTarget } = appStyles;
const HEIGHT = Math.max(28, 0.03 * dimension.fullHeight);
const INSET = 2;
const THUMB = HEIGHT - 2 * INSET;
const room = (touchTarget - HEIGHT) / 2;

function getColors(isOn: boolean) {
  const { theme } = appStyles;
  if (!isOn) return { track: theme.getLine2(), thumb: 'white' };
  return theme.isDefault()
    ? { track: theme.getAccentDark25(), thumb: theme.getAccent() }
    : { track: theme.getPrimary(), thumb: theme.getPrimaryLight15() };
}

/**
 * An on/off switch; the caller's `onPress` decides about the new value. Thumb and text change places whenever it
 * changes.
 */
export function TextSwitch({ text, value, narrow = false, ...touchable }: Props) {
  const { track, thumb } = getColors(value);
  const width = (narrow ? 0.15 : 0.32) * dimension.fullWidth;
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
      style={[styles.track, { width, backgroundColor: track }, touchable.disabled && styles.disabled]}
    >
      <Animated.Text
        numberOfLines={1}
        allowFontScaling={false}
        style={[
          styles.text,
          { width: width - HEIGHT, color: appStyles.readableOn(track) },
          between(THUMB, 0),
        ]}
      >
        {text}
      </Animated.Text>
      <Animated.View
        style={[styles.thumb, { backgroundColor: thumb }, between(INSET, width - THUMB - INSET)]}
      />
    </Touchable>
  );
}

const styles = createThemedStyles({
  track: { height: HEIGHT, borderRadius: HEIGHT / 2, justifyContent: 'center' },
  disabled: { opacity: 0.5 },
  text: { ...text.tag, textAlign: 'center' },
  thumb: { ...shadowStyle, position: 'absolute', width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
});
