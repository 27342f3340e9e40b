import React from 'react';
import type Ionicons from '@expo/vector-icons/Ionicons';
import {
  Image,
  StyleSheet,
  View,
  type ColorValue,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Glyph } from './Glyph';

export type IconName = keyof typeof Ionicons.glyphMap;
/** An icon by its name, or an image. */
export type PictureSource = IconName | ImageSourcePropType;

type IconProps = { name: IconName; size?: number; color?: ColorValue; style?: StyleProp<TextStyle> };

/** Hidden from screen readers, since the control or text around it has a name. */
export const Icon = ({ name, size = 24, color, style }: IconProps) => (
  <Glyph
    name={name}
    size={size}
    color={color}
    style={style}
    allowFontScaling={false}
    aria-hidden
    importantForAccessibility="no"
  />
);

type PictureProps = { source: PictureSource; style?: StyleProp<ImageStyle> };

/** Shows the image or icon in the size of its style. An icon takes its size and colour from `width` and `tintColor`. */
export function Picture({ source, style }: PictureProps) {
  const { tintColor, ...box } = StyleSheet.flatten(style) ?? {};
  if (typeof source !== 'string')
    return <Image source={source} resizeMode="contain" tintColor={tintColor} style={box} aria-hidden />;
  const side = [box.width, box.height].filter((length) => typeof length === 'number');
  return (
    <View style={[styles.icon, box as ViewStyle]}>
      <Icon name={source} size={side.length ? Math.min(...side) : undefined} color={tintColor} />
    </View>
  );
}

const styles = StyleSheet.create({ icon: { alignItems: 'center', justifyContent: 'center' } });
