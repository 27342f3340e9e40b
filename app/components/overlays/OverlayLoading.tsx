import React from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { styles as core } from '@core/styles';
import { Overlay } from '@core/views/overlays/overlay';
import { appStyles, createThemedStyles } from '@/theme';
import { JumpingDots } from '../loading/JumpingDots';

type Props = { isActivated: boolean; text?: string; neutral?: boolean };

/** Covers the whole app and takes every touch during a long operation. */
export function OverlayLoading({ isActivated, text, neutral }: Props) {
  if (!isActivated) return null;
  return (
    <Overlay label={text || 'Loading'}>
      <View style={styles.cover} testID="overlayLoading">
        {!!text && (
          <View style={styles.textBlock}>
            <Text role="status" style={styles.text}>
              {text}
            </Text>
          </View>
        )}
        <JumpingDots size="big" neutral={neutral} />
      </View>
    </Overlay>
  );
}

const { color, dimension, text } = appStyles;
const styles = createThemedStyles({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: core.color.loadingOverlay },
  textBlock: { flex: 0.2, zIndex: 1, backgroundColor: color.screenBg }, // further lines lie over the dots' area
  text: {
    ...text.lead,
    textAlign: 'center',
    marginTop: 0.13 * dimension.fullHeight,
    marginHorizontal: 0.15 * dimension.fullWidth,
  },
});
