import React from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { styles as core } from '@core/styles';
import { Picture, type PictureSource } from '../pictures/Icon';
import { Touchable } from './Touchable';

export const BUTTON_SIZE = 0.15 * core.dimension.fullWidth;

type Props = {
  onPress?: () => void;
  buttonColor?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  /** Its `width` resizes the button. */
  innerButtonStyle?: StyleProp<ViewStyle>;
  imageSource?: PictureSource;
  imageStyle?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
};

/** A round button that floats on the lower edge of a picture. */
export const CircularButton = (props: Props) => (
  <View style={[styles.frame, core.shadowStyle, props.buttonStyle]}>
    <Touchable
      accessibilityLabel={props.accessibilityLabel}
      onPress={props.onPress}
      style={[styles.circle, { backgroundColor: props.buttonColor }, props.innerButtonStyle]}
    >
      {props.imageSource && (
        <Picture
          source={props.imageSource}
          style={[
            styles.picture,
            { tintColor: core.readableOn(props.buttonColor ?? 'black') },
            props.imageStyle,
          ]}
        />
      )}
    </Touchable>
  </View>
);

type EditProps = {
  onPress: () => void;
  isInEditMode: boolean;
  buttonColor?: string;
  style?: StyleProp<ViewStyle>;
};

export const EditButton = ({ isInEditMode, style, ...props }: EditProps) => (
  <CircularButton
    {...props}
    buttonStyle={style}
    imageSource={isInEditMode ? 'checkmark' : 'pencil'}
    accessibilityLabel={isInEditMode ? 'Done' : 'Edit'}
  />
);

const styles = StyleSheet.create({
  frame: { borderRadius: BUTTON_SIZE },
  circle: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: 0.42 * BUTTON_SIZE, height: 0.42 * BUTTON_SIZE },
});
