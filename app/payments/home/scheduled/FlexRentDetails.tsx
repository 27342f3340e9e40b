import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles } from '@/theme';
import { FullSheet } from '../../parts/FullSheet';
import { TitleBar } from '../../parts/TitleBar';
import { FlexibleRentStatusCard } from '../../flexRent/FlexibleRentStatusCard';

type Props = { isVisible: boolean; onClose: () => void };

/** The partner's status page in a full-screen sheet. */
export function FlexRentDetails({ isVisible, onClose }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <FullSheet isVisible={isVisible} onClose={onClose}>
      <TitleBar title="Flexible Rent Details" onClose={onClose} />
      <FlexibleRentStatusCard style={styles.card} />
      <View style={[styles.button, { paddingBottom: Math.max(bottom, space.m) }]}>
        <SolidButton text="Back to Summary" onPress={onClose} />
      </View>
    </FullSheet>
  );
}

const { space } = appStyles;
const styles = { card: { flex: 1 }, button: { alignItems: 'center', paddingTop: space.m } } as const;
