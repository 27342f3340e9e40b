import { ScrollView, Text } from 'react-native';
import type { CreditReportingConfig } from '@core/api/types';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';
import { CloseIconButton } from '../../parts/CloseIconButton';
import { DetailsList } from '@/components/cards/DetailsList';
import { displayMoney } from '../../rules/money';

export type LookBackPurchaseDetails = NonNullable<CreditReportingConfig['purchaseDetails']>;

type Props = { info: LookBackPurchaseDetails; isVisible: boolean; onClose: () => void };

export const PurchaseDetails = ({ info, isVisible, onClose }: Props) => (
  <BottomSheetWithButtons
    isVisible={isVisible}
    onBackdropPress={onClose}
    buttons={[{ text: 'Close', onPress: onClose }]}
    renderContent={() => (
      <ScrollView contentContainerStyle={styles.content}>
        <CloseIconButton onPress={onClose} style={styles.close} />
        <Text role="heading" style={styles.title}>
          Lookback Receipt
        </Text>
        <DetailsList
          data={[
            { name: 'Date', value: info.purchaseDate },
            { name: 'Amount', value: displayMoney(info.purchaseAmount) },
            { name: 'Recipient', value: info.purchaseRecipient },
            { name: 'Name', value: info.purchaseCCName },
            { name: 'Payment', value: info.purchaseCCPayment },
          ]}
        />
      </ScrollView>
    )}
  />
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { paddingHorizontal: space.l, paddingVertical: space.xl },
  close: { top: space.m },
  title: { ...text.sectionTitle, marginBottom: space.m, textAlign: 'center' },
});
