import React from 'react';
import { StyleSheet, View } from 'react-native';
import { styles as core } from '@core/styles';
import { LoopingDot } from './LoopingDot';

/** Three small dots after a word such as "Updating". */
export const SimpleDots = () => (
  <View style={styles.fill} aria-hidden>
    <View style={styles.dots}>
      {[0, 1, 2].map((index) => (
        <LoopingDot key={index} index={index} color="#5C6274" size={4} />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'flex-end', justifyContent: 'center' },
  dots: {
    width: 0.3 * core.dimension.fullWidth,
    height: 0.02 * core.dimension.fullHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: core.space.xs,
  },
});
