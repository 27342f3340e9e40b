import React from 'react';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { Picture, type PictureSource } from '@core/views/pictures/Icon';
import { Touchable, type TouchableProps } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';

type Props = Omit<TouchableProps, 'style' | 'children'> & {
  imageSource: PictureSource;
  imageStyle?: StyleProp<ImageStyle>;
};

/** A picture that can be pressed. It has no text, so give it an `accessibilityLabel`. */
export function TouchableImage({ imageSource, imageStyle, ...props }: Props) {
  const { width } = StyleSheet.flatten(imageStyle) ?? {};
  const { size, touchTarget } = appStyles;
  const room = typeof width === 'number' ? Math.max(0, (touchTarget - width) / 2) : size.hitSlop;
  return (
    <Touchable hitSlop={room} {...props}>
      <Picture source={imageSource} style={imageStyle} />
    </Touchable>
  );
}
