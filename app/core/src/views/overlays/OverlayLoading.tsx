import React from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { styles as core } from '@core/styles';
import { JumpingDots } from '../loading/JumpingDots';
import { Overlay } from './overlay';

type Props = { isActivated: boolean; text?: string; textStyle?: StyleProp<TextStyle>; neutral?: boolean };

/** Covers the whole app and takes every touch during a long operation. */
export function OverlayLoading({ isActivated, text, textStyle, neutral }: Props) {
  if (!isActivated) return null;
  return (
    <Overlay label={text || 'Loading'}>
      <View style={styles.cover} testID="overlayLoading">
        {!!text && (
          <View style={styles.textBlock}>
            <Text role="status" style={[styles.text, textStyle]}>
              {text}
            </Text>
          </View>
        )}
        <JumpingDots size="big" neutral={neutral} />
      </View>
    </Overlay>
  );
}

const { fullHeight, fullWidth } = core.dimension;
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: core.color.loadingOverlay },
  textBlock: { flex: 0.2, backgroundColor: core.color.screenBg },
  text: { marginTop: 0.13 * fullHeight, marginHorizontal: 0.15 * fullWidth, fontSize: 16 },
});
