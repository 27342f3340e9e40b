import React from 'react';
import { Text, View } from 'react-native';
import { appStyles } from '@/theme';
import { getCircleTextColor } from './circleText';

const SIZE = 0.07 * appStyles.dimension.fullWidth;

/** A count in a circle. */
export function NumberLabel({ number = 0 }: { number?: number }) {
  const { isDefault, getAccent, getPrimary } = appStyles.theme;
  const backgroundColor = isDefault() ? getAccent() : getPrimary();
  return (
    <View style={[styles.circle, { backgroundColor }]}>
      <Text allowFontScaling={false} style={[styles.text, { color: getCircleTextColor(backgroundColor) }]}>
        {number}
      </Text>
    </View>
  );
}

const styles = {
  circle: {
    alignSelf: 'center',
    minWidth: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    paddingHorizontal: appStyles.space.xs,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontFamily: appStyles.font.type.medium, fontSize: appStyles.font.size.xs },
} as const;
