import React from 'react';
import { View } from 'react-native';
import { appStyles } from '@/theme';

type Props = { size: number; color?: string };

/** The app's sign, in the theme's colours. */
export function Logo({ size, color = appStyles.theme.getPrimary() }: Props) {
  const bar = { position: 'absolute', borderRadius: size, height: 0.14 * size } as const;
  return (
    <View
      role="img"
      aria-label="Tolva"
      style={{ width: size, height: size, borderRadius: 0.26 * size, backgroundColor: color }}
    >
      <View
        style={[bar, { top: 0.26 * size, left: 0.22 * size, width: 0.56 * size, backgroundColor: 'white' }]}
      />
      <View
        style={[
          bar,
          { top: 0.47 * size, left: 0.43 * size, width: 0.14 * size, height: 0.3 * size },
          { backgroundColor: appStyles.theme.getAccent() },
        ]}
      />
    </View>
  );
}
