import React from 'react';
import { View, type Insets } from 'react-native';

/** The browser toolkit has no `hitSlop`: an invisible layer inside the control reaches beyond its edges instead. */
export function HitArea({ slop }: { slop?: Insets | number | null }) {
  if (!slop) return null;
  const {
    top = 0,
    left = 0,
    bottom = 0,
    right = 0,
  } = typeof slop === 'number' ? { top: slop, left: slop, bottom: slop, right: slop } : slop;
  return <View style={{ position: 'absolute', top: -top, left: -left, bottom: -bottom, right: -right }} />;
}
