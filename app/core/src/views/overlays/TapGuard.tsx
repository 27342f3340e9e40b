import React, { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const DOUBLE_TAP = 300;

type Props = {
  /** How long the new content moves, in milliseconds. The guard stays at least as long as a double tap takes. */
  time?: number;
  onEnd?: () => void;
};

/**
 * Covers content that has just appeared or is about to disappear, and blocks all touches: the second half of a double
 * tap was meant for what was there before. Give it a `key` if one step replaces another.
 */
export function TapGuard({ time = 0, onEnd }: Props) {
  const [isUp, setUp] = useState(true);
  const end = useEffectEvent(() => {
    setUp(false);
    onEnd?.();
  });
  useEffect(() => {
    const timer = setTimeout(end, Math.max(time, DOUBLE_TAP));
    return () => clearTimeout(timer);
  }, [time]);
  return isUp && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
