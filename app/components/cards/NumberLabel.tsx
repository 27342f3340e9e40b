import React from 'react';
import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

const SIZE = 0.07 * appStyles.dimension.fullWidth;

/** A count in a circle. */
export function NumberLabel({ number = 0 }: { number?: number }) {
  const { isDefault, getAccent, getPrimary } = appStyles.theme;
  const backgroundColor = isDefault() ? getAccent() : getPrimary();
  return (
    <View style={[styles.circle, { backgroundColor }]}>
      <Text allowFontScaling={false} style={[styles.text, { color: appStyles.readableOn(backgroundColor) }]}>
        {number}
      </Text>
    </View>
  );
}

const styles = createThemedStyles({
  circle: {
    alignSelf: 'center',
    minWidth: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    paddingHorizontal: appStyles.space.xs,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: appStyles.text.tag,
});
