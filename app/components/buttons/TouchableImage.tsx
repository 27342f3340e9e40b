import React from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { Picture, type PictureSource } from '@core/views/pictures/Icon';
import { Touchable, type TouchableProps } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';

type Props = Omit<TouchableProps, 'style' | 'children'> & {
  imageSource: PictureSource;
  imageStyle?: StyleProp<ImageStyle>;
};

/** A picture that can be pressed. It has no text, so give it an `accessibilityLabel`. */
export const TouchableImage = ({ imageSource, imageStyle, ...props }: Props) => (
  <Touchable hitSlop={appStyles.size.hitSlop} {...props}>
    <Picture source={imageSource} style={imageStyle} />
  </Touchable>
);
