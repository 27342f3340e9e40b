import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import type { CreditReportingConfig } from '@core/api/types';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';
import { DetailsList } from '@/components/cards/DetailsList';
import { formatDateMMDDYYYY } from '../../rules/dates';
import { PurchaseDetails, type LookBackPurchaseDetails } from './PurchaseDetails';

export type CreditReportingDetails = NonNullable<CreditReportingConfig['creditReportingDetails']>;

function getRows({ firstName, lastName, address = {}, ...lease }: CreditReportingDetails) {
  const { leaseMonthToMonth, leaseEndDate } = lease;
  return [
    { name: 'First Name', value: firstName },
    { name: 'Last Name', value: lastName },
    { name: 'Street', value: address.address },
    { name: 'City', value: address.city },
    { name: 'State', value: address.state },
    { name: 'Zip', value: address.postalCode },
    { name: 'Lease End', value: leaseMonthToMonth ? 'Month to Month' : formatDateMMDDYYYY(leaseEndDate) },
  ];
}

type Props = {
  info: CreditReportingDetails;
  receiptDetails: LookBackPurchaseDetails;
  isVisible: boolean;
  onClose: () => void;
};

/** The personal details that are reported with the rent, and the receipt of a look-back. */
export function Details({ info, receiptDetails, isVisible, onClose }: Props) {
  const [isReceiptVisible, setReceiptVisible] = useState(false);
  return (
    <>
      <BottomSheetWithButtons
        isVisible={isVisible}
        onBackdropPress={onClose}
        propagateSwipe
        buttons={[{ text: 'Close', onPress: onClose }]}
        renderContent={() => (
          <ScrollView contentContainerStyle={styles.content}>
            <Text role="heading" style={styles.title}>
              LevelCredit Reporting
            </Text>
            <Text style={styles.text}>Your information details</Text>
            <DetailsList data={getRows(info)} />
            {receiptDetails.purchaseDate && (
              <View style={styles.row}>
                <Text style={styles.name}>Lookback</Text>
                <UnderlinedTextButton text="View Receipt" onPress={() => setReceiptVisible(true)} />
              </View>
            )}
          </ScrollView>
        )}
      />
      <PurchaseDetails
        info={receiptDetails}
        isVisible={isVisible && isReceiptVisible}
        onClose={() => setReceiptVisible(false)}
      />
    </>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { paddingHorizontal: space.l, paddingVertical: space.xl },
  title: { ...text.sectionTitle, textAlign: 'center' },
  text: { ...text.body, marginBottom: space.m, textAlign: 'center' },
  row: { ...appStyles.splitRow, paddingVertical: 12 },
  name: text.body,
});
