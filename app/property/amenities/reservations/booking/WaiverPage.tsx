import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PdfPage } from '@core/views/pages/PdfPage';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { Modal } from '@/components/overlays/Modal';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { address: string; isVisible: boolean; onClose: () => void };

/** Covers the form that asks for the waiver. The form keeps its input meanwhile. */
export function WaiverPage({ address, isVisible, onClose }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal isVisible={isVisible} label="Waiver" onBack={onClose} style={styles.modal}>
      <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.header}>
          <HeaderBackButton onPress={onClose} />
          <Text role="heading" style={styles.title}>
            Reserve Amenity
          </Text>
        </View>
        <PdfPage address={address} loading={<JumpingDots />} />
      </View>
    </Modal>
  );
}

const { color, space, text, theme } = appStyles;
const styles = createThemedStyles({
  modal: { alignItems: 'stretch', justifyContent: 'flex-start' },
  page: { flex: 1, backgroundColor: color.screenBg },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.m },
  title: { ...text.sectionTitle, color: theme.primaryDark25 },
});
