import React, { useState } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { string } from '@core/utils/string';
import type { IconName } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { DefaultAvatar } from './DefaultAvatar';
import { CONTAINER_HEIGHT } from '../screens/headerStyles';

type Props = {
  imageURI?: string | null;
  imageSource?: ImageSourcePropType;
  /** Its initials stand in for a missing picture. */
  name?: string | null;
  /** Stands in when there is no name either. */
  icon?: IconName;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const DIAMETER = 0.7 * CONTAINER_HEIGHT;

/** The round picture of a person or place, at the right end of its row. */
export function CircleAvatar({ imageURI, imageSource, name, icon, ...styling }: Props) {
  const { containerStyle, imageStyle, textStyle } = styling;
  const [brokenURI, setBrokenURI] = useState<string>();
  const source = imageURI && imageURI !== brokenURI ? { uri: imageURI } : imageSource;
  const { resizeMode: _, tintColor: __, ...box } = StyleSheet.flatten(imageStyle) ?? {};
  const { width } = box;
  const diameter = typeof width === 'number' ? width : DIAMETER;
  const circle = { width: diameter, height: diameter, borderRadius: diameter / 2 };

  return (
    <View style={[styles.container, containerStyle]}>
      {source ? (
        <Image
          source={source}
          onError={() => setBrokenURI(imageURI ?? undefined)}
          style={[circle, imageStyle]}
          aria-hidden
        />
      ) : name ? (
        <View style={[styles.initials, circle, box as ViewStyle]}>
          <Text style={[styles.text, { fontSize: 0.38 * diameter }, textStyle]} allowFontScaling={false}>
            {string.getInitials(name)}
          </Text>
        </View>
      ) : (
        <DefaultAvatar icon={icon} size={diameter} style={[circle, box as ViewStyle]} />
      )}
    </View>
  );
}

const styles = createThemedStyles({
  container: { marginLeft: 'auto' },
  initials: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    borderWidth: 1,
    borderColor: appStyles.theme.line2,
  },
  text: { ...appStyles.text.strong, color: appStyles.theme.primaryText },
});
