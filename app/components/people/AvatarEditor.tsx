import React from 'react';
import { View } from 'react-native';
import { useImagePickerWithActionSheet } from '@core/hooks/useImagePicker';
import type { PickedFile } from '@core/platform/pickedFile';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';
import { Avatar } from './Avatar';

type Props = { picture?: string | null; icon?: IconName; setImage: (photo: PickedFile) => void };

/** A picture that can be exchanged for a new photo. */
export function AvatarEditor({ picture, icon, setImage }: Props) {
  const { pickImage } = useImagePickerWithActionSheet({ isSquare: true });
  return (
    <View>
      <Avatar url={picture} icon={icon} />
      <Touchable
        accessibilityLabel="Change picture"
        onPress={() => pickImage(setImage)}
        style={styles.button}
      >
        <Icon name="camera-outline" size={24} color={appStyles.theme.getPrimaryText()} />
      </Touchable>
    </View>
  );
}

const styles = {
  button: {
    position: 'absolute',
    top: appStyles.space.m,
    right: appStyles.space.m,
    width: appStyles.touchTarget,
    height: appStyles.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: appStyles.radius.round,
    backgroundColor: 'white',
    ...appStyles.raisedStyle,
  },
} as const;
