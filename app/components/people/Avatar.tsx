import React from 'react';
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import { appStyles } from '@/theme';
import { DefaultAvatar } from './DefaultAvatar';

const { fullWidth } = appStyles.dimension;

/** A person's picture across the screen. */
export const Avatar = ({ url, extraStyle }: { url?: string | null; extraStyle?: StyleProp<ViewStyle> }) => (
  <View style={[box, extraStyle]}>
    {url ? (
      <Image source={{ uri: url }} resizeMode="cover" style={picture} aria-hidden />
    ) : (
      <DefaultAvatar size={fullWidth} />
    )}
  </View>
);

const box = {
  height: fullWidth,
  justifyContent: 'center',
  backgroundColor: 'white',
  overflow: 'hidden',
} as const;
const picture = { width: '100%', height: '100%' } as const;
