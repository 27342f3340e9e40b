import type { ReactNode } from 'react';
import { View } from 'react-native';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { appStyles } from '@/theme';

const { color, dimension, radius, space } = appStyles;
export const CONTAINER_HEIGHT = 0.75 * dimension.fullHeight;

type CloseProps = { onPress: () => void; tintColor?: string };

export const CloseButton = ({ onPress, tintColor = color.gray58 }: CloseProps) => (
  <TouchableImage
    imageSource="close"
    accessibilityLabel="Close Button"
    onPress={onPress}
    imageStyle={{ width: 24, height: 24, tintColor }}
  />
);

type Props = { title?: ReactNode; onClose: () => void; actions?: ReactNode; children: ReactNode };

/** The frame of all bank link dialogs. */
export const PlaidCard = ({ title, onClose, actions, children }: Props) => (
  <View style={styles.card}>
    <View style={styles.close}>
      <CloseButton onPress={onClose} />
    </View>
    {title}
    <View style={styles.content}>{children}</View>
    {actions}
  </View>
);

const styles = {
  card: {
    width: 0.9 * dimension.fullWidth,
    maxHeight: CONTAINER_HEIGHT,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: color.screenBg,
    ...appStyles.raisedStyle,
  },
  close: { alignSelf: 'flex-end' },
  content: { flexShrink: 1, marginTop: 15, gap: space.m },
} as const;
