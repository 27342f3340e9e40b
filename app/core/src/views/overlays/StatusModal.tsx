import React from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { styles as core } from '@core/styles';
import { AnimatedOverlay } from './AnimatedOverlay';

type Props = {
  isVisible: boolean;
  mainText?: string;
  subText?: string;
  backdropColor?: string;
  mainTextStyle?: StyleProp<TextStyle>;
  subTextStyle?: StyleProp<TextStyle>;
};

/** A short message over the whole screen, such as "Success!". The resident can't close it. */
export const StatusModal = (props: Props) => (
  <AnimatedOverlay
    isVisible={props.isVisible}
    label={props.mainText}
    backdropColor={props.backdropColor}
    backdropOpacity={1}
    animationIn="fadeIn"
    animationOut="fadeOut"
    style={styles.bottom}
  >
    <View role="status" aria-live="polite" style={styles.box}>
      <Text style={[styles.main, props.mainTextStyle]}>{props.mainText ?? ''}</Text>
      <Text style={[styles.sub, props.subTextStyle]}>{props.subText ?? ''}</Text>
    </View>
  </AnimatedOverlay>
);

const { fullHeight, fullWidth } = core.dimension;
const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  box: {
    width: fullWidth,
    height: 0.63 * fullHeight,
    paddingHorizontal: 0.04 * fullWidth,
    alignItems: 'center',
  },
  main: { textAlign: 'center', color: 'white' },
  sub: { textAlign: 'center', color: 'white', marginTop: 0.03 * fullHeight },
});
