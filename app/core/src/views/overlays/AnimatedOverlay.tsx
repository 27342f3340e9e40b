import React, { useEffect, useRef, useState } from 'react';
import {
  Animated,
  PanResponder,
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { styles as core } from '@core/styles';
import { ErrorBoundary } from '../loading/ErrorBoundary';
import { isScrolled } from '../lists/isScrolled';
import { KeyboardAvoidingView } from '../phone/keyboard';
import { glide, settle } from '../phone/motion';
import type { DialogProps } from './Layer';
import { Overlay } from './overlay';
import { TapGuard } from './TapGuard';

export type AnimatedOverlayProps = React.PropsWithChildren<
  DialogProps & {
    isVisible: boolean;
    /** Style of the box around the content. The box fills the window and lets touches through. */
    style?: StyleProp<ViewStyle>;
    backdropColor?: string;
    backdropOpacity?: number;
    backdropTransitionInTiming?: number;
    backdropTransitionOutTiming?: number;
    animationIn?: 'slideInUp' | 'fadeIn';
    animationInTiming?: number;
    /** How long touches are ignored after it has opened, in milliseconds. Longer where a press can't be undone. */
    guardTime?: number;
    animationOut?: 'slideOutDown' | 'fadeOut';
    animationOutTiming?: number;
    /** Called for a tap beside the content, the back button and the Escape key. */
    onBackdropPress?: () => void;
    /** Called for the back button and the Escape key, if a tap beside the content does something else or nothing. */
    onBack?: () => void;
    /** Keeps it open when a notification is tapped, because closing it would count as an answer. */
    staysOpen?: boolean;
    swipeDirection?: 'down' | null;
    /** How far a finger has to pull before letting go counts as a swipe. */
    swipeThreshold?: number;
    onSwipeComplete?: () => void;
    /** Leaves swipes to the content, except those that start at the upper edge of `card`. */
    propagateSwipe?: boolean;
    card?: React.RefObject<View | null>;
    /** The backdrop has the same with "-backdrop" at its end. */
    testID?: string;
  }
>;

/** More than a scroll view needs to take over the gesture, so that scrolling wins over swiping. */
const SWIPE_START = 16;
const EDGE = 44;
/** How far a sheet follows the finger when swiping can't close it. */
const RESISTANCE = 0.15;

/** Selecting text would interrupt a swipe with the mouse. */
const unselectable = { userSelect: 'none' } as ViewStyle;

/** Content over the app, with a backdrop. It is opened and closed by `isVisible`. */
export function AnimatedOverlay(props: AnimatedOverlayProps) {
  const {
    isVisible,
    children,
    style,
    backdropColor = 'black',
    backdropOpacity = 0.5,
    backdropTransitionInTiming = 240,
    backdropTransitionOutTiming = 200,
    animationIn = 'slideInUp',
    animationInTiming = 280,
    guardTime = animationInTiming,
    animationOut = 'slideOutDown',
    animationOutTiming = 200,
    onBackdropPress,
    onBack = onBackdropPress,
    swipeDirection,
    testID,
  } = props;
  const [isMounted, setMounted] = useState(isVisible);
  const [backdrop] = useState(() => new Animated.Value(0));
  const [shown] = useState(() => new Animated.Value(0));
  const { pull, panHandlers } = useSwipeDown(props);

  if (isVisible && !isMounted) setMounted(true);

  useEffect(() => {
    if (isVisible) pull.setValue(0);
    const [contentTime, backdropTime] = isVisible
      ? [animationInTiming, backdropTransitionInTiming]
      : [animationOutTiming, backdropTransitionOutTiming];
    const toValue = isVisible ? 1 : 0;
    glide(backdrop, toValue, { duration: backdropTime }).start();
    glide(shown, toValue, { duration: contentTime }).start();
    // Only a change of `isVisible` starts an animation.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isVisible]);

  if (!isMounted) return null;

  const slides = isVisible ? animationIn === 'slideInUp' : animationOut === 'slideOutDown';
  const below = shown.interpolate({ inputRange: [0, 1], outputRange: [core.dimension.fullHeight, 0] });
  return (
    <Overlay
      onBack={onBack}
      leaving={!isVisible}
      staysOpen={props.staysOpen}
      role={props.role}
      label={props.label}
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: backdropColor, opacity: Animated.multiply(backdrop, backdropOpacity) },
        ]}
      />
      <Pressable
        testID={testID && `${testID}-backdrop`}
        role="button"
        aria-label="Close"
        aria-hidden={!onBackdropPress}
        tabIndex={-1}
        style={[StyleSheet.absoluteFill, styles.quiet]}
        onPress={onBackdropPress}
      />
      <KeyboardAvoidingView behavior="padding" style={styles.window}>
        <Animated.View
          {...(swipeDirection === 'down' && panHandlers)}
          style={[
            styles.window,
            style,
            swipeDirection === 'down' && unselectable,
            slides
              ? { transform: [{ translateY: Animated.add(below, pull) }] }
              : { opacity: shown, transform: [{ translateY: pull }] },
          ]}
        >
          <ErrorBoundary>{children}</ErrorBoundary>
        </Animated.View>
      </KeyboardAvoidingView>
      <TapGuard
        key={String(isVisible)}
        time={isVisible ? guardTime : animationOutTiming}
        onEnd={() => setMounted(isVisible)}
      />
    </Overlay>
  );
}

/** The content follows the finger. It springs back when the swipe is too short or can't close it. */
function useSwipeDown(props: AnimatedOverlayProps) {
  const current = useRef(props);
  const [pull] = useState(() => new Animated.Value(0));
  useEffect(() => {
    current.current = props;
  });

  const [responder] = useState(() => {
    let startedAt = 0;
    let top = -Infinity;
    let scrolls = false;
    const isAtEdge = () => startedAt - top < EDGE;
    const back = () => settle(pull, 0).start();
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: (event) => {
        startedAt = event.nativeEvent.pageY;
        scrolls = isScrolled(event);
        current.current.card?.current?.measureInWindow((_x, y) => {
          top = y;
        });
        return false;
      },
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        !scrolls &&
        dy > (isAtEdge() ? 2 : SWIPE_START) &&
        dy > Math.abs(dx) &&
        (!current.current.propagateSwipe || isAtEdge()),
      onShouldBlockNativeResponder: () => false,
      onPanResponderMove: (_, { dy }) =>
        pull.setValue(Math.max(0, dy) * (current.current.onSwipeComplete ? 1 : RESISTANCE)),
      onPanResponderRelease: (_, { moveY, vy }) => {
        const { swipeThreshold = 100, onSwipeComplete } = current.current;
        if (moveY - startedAt < swipeThreshold && vy < 0.8) return back();
        onSwipeComplete?.();
        setTimeout(() => current.current.isVisible && back()); // the caller kept it open
      },
      onPanResponderTerminate: back,
    });
  });

  return { pull, panHandlers: responder.panHandlers };
}

const styles = StyleSheet.create({
  window: { flex: 1, pointerEvents: 'box-none' },
  quiet: { cursor: 'auto' },
});
