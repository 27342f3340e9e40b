import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SolidButton } from '@/components/buttons/SolidButton';
import { Line } from '@/components/cards/Line';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { appStyles, createThemedStyles } from '@/theme';
import { CloseIconButton } from '../../components/CloseIconButton';
import { FlexibleRentStatusCard } from '../../flexRent/FlexibleRentStatusCard';

type Props = { isVisible: boolean; onClose: () => void };

/** Over the whole screen, with the partner's own page in the middle. */
export function FlexRentDetails({ isVisible, onClose }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <BottomSheet
      isVisible={isVisible}
      onBackdropPress={onClose}
      swipeDirection={null}
      contentContainerStyle={styles.sheet}
    >
      <View style={[styles.content, { paddingTop: Math.max(top, space.m) }]}>
        <Text role="heading" style={styles.title}>
          Flexible Rent Details
        </Text>
        <Line />
        <FlexibleRentStatusCard style={styles.card} />
        <View style={styles.button}>
          <SolidButton text="Back to Summary" onPress={onClose} />
        </View>
      </View>
      <CloseIconButton onPress={onClose} />
    </BottomSheet>
  );
}

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  sheet: {
    height: dimension.fullHeight,
    maxHeight: dimension.fullHeight,
    padding: 0,
    paddingTop: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
  content: { flex: 1 },
  title: { ...text.sectionTitle, padding: space.m, textAlign: 'center' },
  card: { flex: 1 },
  button: { alignItems: 'center', paddingVertical: space.m },
});
