import React, { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Platform, StyleSheet, Text, View } from 'react-native';
import { os } from '../../platform/os';
import { hideToast, useToast } from '../../services/showToast';
import { glide } from '../phone/motion';

const shownFor = 2000;
const fade = { duration: 200 };

/** Rendered once, at the root, above everything else. Touches go through it. */
export function ToastHost() {
  const toast = useToast();
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!toast) return;
    // Android and browsers read out the changed region by themselves.
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(toast.text);
    glide(opacity, 0.9, fade).start();
    const timer = setTimeout(
      () => glide(opacity, 0, fade).start(({ finished }) => finished && hideToast(toast)),
      shownFor,
    );
    return () => clearTimeout(timer);
  }, [toast, opacity]);

  return (
    <View style={[styles.place, styles[os]]} role="status" aria-live="polite">
      {toast && (
        <Animated.View style={[styles.toast, { opacity }]}>
          <Text style={styles.text}>{toast.text}</Text>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // No larger than its toast: accessibility checks ignore whatever an element covers.
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: 24,
    pointerEvents: 'none',
  },
  android: { bottom: 80 },
  ios: { top: '50%', transform: [{ translateY: '-50%' }] },
  toast: { backgroundColor: '#707070', borderRadius: 20, paddingHorizontal: 25, paddingVertical: 10 },
  text: { color: 'white', fontSize: 16, textAlign: 'center' },
});
