import React, { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const DOUBLE_TAP = 300;

type Props = {
  /** How long it moves; never less than a double tap takes. */
  time?: number;
  onEnd?: () => void;
};

/**
 * Lies over what has just come or is about to go, and takes every touch: the second half of a double tap was meant for
 * what stood there before. Give it a `key` where one step follows the other.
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
