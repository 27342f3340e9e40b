import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { appStyles } from '@/theme';

type Props = { onPress: () => void; style?: StyleProp<ViewStyle> };

/** The close button in the upper right corner of a full-screen view. */
export function CloseIconButton({ onPress, style }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[{ position: 'absolute', top: Math.max(top, SIDE), right: SIDE, zIndex: 1 }, style]}>
      <TouchableImage
        imageSource="close"
        accessibilityLabel="Close"
        onPress={onPress}
        imageStyle={{ width: 28, height: 28, tintColor: appStyles.theme.getText2() }}
      />
    </View>
  );
}

const SIDE = appStyles.space.m;
