import React from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Drawing } from '@core/views/pictures/Drawing';
import { appStyles } from '@/theme';

export const wavePositions = { TOP: 'TOP', BOTTOM: 'BOTTOM', NONE: 'NONE' } as const;

type Props = React.PropsWithChildren<{ wavePosition?: string; style?: StyleProp<ViewStyle> }>;

/** A card with a wave in its upper left or lower right corner, or plain. */
export const InfoCard = ({ children, wavePosition = wavePositions.TOP, style }: Props) => (
  <View style={[styles.card, style]}>
    {wavePosition === wavePositions.TOP && (
      <View style={styles.top}>
        <Drawing width={WAVE_WIDTH} plane={[194, 30]} shapes={greenWave()} />
      </View>
    )}
    {children}
    {wavePosition === wavePositions.BOTTOM && (
      <View style={styles.bottom}>
        <Drawing width={WAVE_WIDTH} plane={[117, 25]} shapes={yellowWave()} />
      </View>
    )}
  </View>
);

const { dimension, radius, theme } = appStyles;
const WAVE_WIDTH = 0.7 * dimension.fullWidth;

const greenWave = () => [{ d: 'M0 0H194C150 2 128 14 92 14S34 12 0 30Z', fill: theme.getAccent() }];
const yellowWave = () => [{ d: 'M117 25H0C28 23 38 13 60 14S98 14 117 0Z', fill: theme.getWarning() }];

const styles = {
  card: {
    width: 0.84 * dimension.fullWidth,
    alignSelf: 'center',
    margin: 10,
    borderRadius: radius.s,
    backgroundColor: appStyles.color.screenBg,
    ...appStyles.shadowStyle,
  },
  top: { overflow: 'hidden', borderTopLeftRadius: radius.s },
  bottom: { overflow: 'hidden', alignItems: 'flex-end', borderBottomRightRadius: radius.s },
} as const;
