import React from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { styles as core } from '@core/styles';
import { Icon, type IconName } from '../pictures/Icon';
import { Touchable } from './Touchable';

type Props = {
  onPress: () => void;
  backgroundColor?: string;
  tintColor?: string;
  style?: StyleProp<ViewStyle>;
};

const { fullHeight, fullWidth } = core.dimension;

/** Position of a button that floats over a picture or a screen without a header. */
export const floatingPlace = {
  position: 'absolute',
  left: 0.05 * fullWidth,
  top: core.getStatusBarHeight() + 0.02 * fullHeight,
  zIndex: 1,
} as const;

function RoundButton({ tintColor = 'white', ...props }: Props & { icon: IconName; label: string }) {
  return (
    <View style={[styles.frame, props.style]}>
      <Touchable
        accessibilityLabel={props.label}
        hitSlop={core.size.hitSlop}
        onPress={props.onPress}
        style={[styles.circle, core.shadowStyle, { backgroundColor: props.backgroundColor }]}
      >
        <Icon name={props.icon} size={0.055 * fullWidth} color={tintColor} />
      </Touchable>
    </View>
  );
}

export const RoundBackButton = (props: Props) => <RoundButton {...props} icon="arrow-back" label="Back" />;

/** Replaces the back button while the pictures are edited. */
export const UploadButton = (props: Props) => (
  <RoundButton {...props} icon="cloud-upload-outline" label="Add a picture" />
);

const styles = StyleSheet.create({
  frame: { height: core.getHeaderHeightWithoutStatusBar(), justifyContent: 'center' },
  circle: {
    width: 0.1 * fullWidth,
    height: 0.1 * fullWidth,
    borderRadius: 0.05 * fullWidth,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
