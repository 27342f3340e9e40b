import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { appStyles } from '@/theme';

const { color, dimension, radius, space } = appStyles;

type CloseProps = { onPress: () => void; tintColor?: string };

export const CloseButton = ({ onPress, tintColor = color.gray58 }: CloseProps) => (
  <TouchableImage
    imageSource="close"
    accessibilityLabel="Close Button"
    onPress={onPress}
    imageStyle={{ width: 24, height: 24, tintColor }}
  />
);

/**
 * The frame of all bank link dialogs. Buttons scroll with the content, so that residents first see what they have to
 * read or check.
 */
export const PlaidCard = ({ onClose, children }: { onClose: () => void; children: ReactNode }) => (
  <View style={styles.card}>
    <View style={styles.close}>
      <CloseButton onPress={onClose} />
    </View>
    <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
  </View>
);

const styles = {
  card: {
    width: 0.9 * dimension.fullWidth,
    maxHeight: '90%',
    paddingTop: space.m,
    borderRadius: radius.m,
    backgroundColor: color.screenBg,
    ...appStyles.raisedStyle,
  },
  close: { alignSelf: 'flex-end', marginRight: space.m },
  content: { gap: space.m, paddingHorizontal: space.m, paddingBottom: space.m },
} as const;
