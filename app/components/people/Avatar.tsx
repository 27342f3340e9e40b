import React, { useState } from 'react';
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import type { IconName } from '@core/views/pictures/Icon';
import { appStyles } from '@/theme';
import { DefaultAvatar } from './DefaultAvatar';

const { fullWidth } = appStyles.dimension;

type Props = {
  url?: string | null;
  /** Stands in for a picture that is missing or doesn't load. */
  icon?: IconName;
  extraStyle?: StyleProp<ViewStyle>;
};

/** A person's picture across the screen. */
export function Avatar({ url, icon, extraStyle }: Props) {
  const [brokenUrl, setBrokenUrl] = useState<string>();
  return (
    <View style={[box, extraStyle]}>
      {url && url !== brokenUrl ? (
        <Image
          source={{ uri: url }}
          onError={() => setBrokenUrl(url)}
          resizeMode="cover"
          style={picture}
          aria-hidden
        />
      ) : (
        <DefaultAvatar size={fullWidth} icon={icon} />
      )}
    </View>
  );
}

const box = {
  height: fullWidth,
  justifyContent: 'center',
  backgroundColor: 'white',
  overflow: 'hidden',
} as const;
const picture = { width: '100%', height: '100%' } as const;
