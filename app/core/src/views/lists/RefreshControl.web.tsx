import React, { useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  Pressable,
  StyleSheet,
  Text,
  View,
  type RefreshControlProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { styles as core } from '@core/styles';
import { settle } from '../phone/motion';
import { usePull } from './usePull';

type Props = RefreshControlProps & { children?: React.ReactNode; style?: StyleProp<ViewStyle> };

const FAR_ENOUGH = 64;

/**
 * React Native Web's own control does nothing. This one is pulled with a finger or the mouse. For the keyboard, the
 * list starts with a button, which is visible only while it has the focus.
 */
export function RefreshControl({ refreshing, onRefresh, style, tintColor = '#5C6274', children }: Props) {
  const box = useRef<View>(null);
  const [place] = useState(() => new Animated.Value(0));
  const [isFocused, setFocused] = useState(false);
  const [isPulled, setPulled] = useState(false);

  usePull(box, {
    onPull(distance) {
      if (refreshing) return;
      setPulled(true);
      place.setValue(Math.min(distance / 2, 1.5 * FAR_ENOUGH));
    },
    onRelease(distance) {
      setPulled(false);
      if (refreshing) return;
      settle(place, 0).start();
      if (distance / 2 >= FAR_ENOUGH) onRefresh?.();
    },
  });

  useEffect(() => {
    settle(place, refreshing ? FAR_ENOUGH : 0).start();
  }, [place, refreshing]);

  return (
    <View ref={box} style={[style, styles.box]}>
      <Pressable
        role="button"
        aria-label="Refresh"
        aria-busy={refreshing}
        onPress={onRefresh}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.button, !isFocused && styles.unseen]}
      >
        <Text style={styles.text}>Refresh</Text>
      </Pressable>
      {children}
      <Animated.View
        aria-hidden
        style={[
          styles.indicator,
          {
            opacity: place.interpolate({ inputRange: [0, 16], outputRange: [0, 1], extrapolate: 'clamp' }),
            transform: [{ translateY: place }],
          },
        ]}
      >
        <ActivityIndicator
          animating={refreshing || isPulled}
          hidesWhenStopped={false}
          size="small"
          color={tintColor}
        />
      </Animated.View>
    </View>
  );
}

const floating = {
  position: 'absolute',
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'center',
  height: 40,
  borderRadius: 20,
  backgroundColor: core.color.screenBg,
  ...core.raisedStyle,
} as const;

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  indicator: { ...floating, top: -44, width: 40, pointerEvents: 'none' },
  button: { ...floating, top: core.space.s, zIndex: 1, paddingHorizontal: core.space.m },
  unseen: { opacity: 0, pointerEvents: 'none' },
  text: { fontSize: 14 },
});
