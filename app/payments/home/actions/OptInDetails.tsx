import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import type { CreditReportingConfig } from '@core/api/types';
import { toDateTime } from '@core/utils/time';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { useServerAction } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { DetailsList } from '@/components/cards/DetailsList';
import { usePaymentContext, usePayments } from '../../state/usePaymentContext';

type Details = NonNullable<CreditReportingConfig['creditReportingDetails']>;

/** The personal details that are reported with the rent. */
export function transformData({ firstName, lastName, address = {}, ...lease }: Details) {
  const { leaseMonthToMonth, leaseEndDate } = lease;
  const leaseEnd = leaseEndDate && toDateTime(leaseEndDate).toFormat('L/d/yy');
  return [
    { name: 'First Name', value: firstName },
    { name: 'Last Name', value: lastName },
    { name: 'Street', value: [address.address, address.address2].filter(Boolean).join(' ') },
    { name: 'City', value: address.city },
    { name: 'State', value: address.state },
    { name: 'Zip', value: address.postalCode },
    { name: 'Lease End', value: leaseMonthToMonth ? 'Month to Month' : leaseEnd },
  ];
}

type Props = { isVisible: boolean; onClose: () => void };

/** Shows the reported details and lets the resident opt out. */
export function OptInDetails({ isVisible, onClose }: Props) {
  const config = usePayments(({ creditReportingConfig }) => creditReportingConfig);
  const { creditReportingOptOut } = usePaymentContext();
  const [isAsking, setAsking] = useState(false);
  const [optOut, isLeaving] = useServerAction(creditReportingOptOut);

  function close() {
    setAsking(false);
    onClose();
  }
  return (
    <>
      <BottomSheetWithButtons
        isVisible={isVisible && !isAsking}
        onBack={close}
        propagateSwipe
        buttons={[
          { text: 'Back', type: outlinedButtonTypes.TYPE1, onPress: close },
          { text: 'Opt Out', onPress: () => setAsking(true) },
        ]}
        renderContent={() => (
          <ScrollView contentContainerStyle={styles.content}>
            <Text role="heading" style={styles.title}>
              Credit Reporting
            </Text>
            <Text style={styles.text}>{'To opt out of credit reporting click "Edit Info" below.'}</Text>
            <DetailsList data={transformData(config?.creditReportingDetails ?? {})} />
          </ScrollView>
        )}
      />
      <BottomSheetWithButtons
        isVisible={isVisible && isAsking}
        onBack={() => setAsking(false)}
        titleText="Are you sure you wish to opt-out of Credit Reporting?"
        buttons={[
          { text: 'Cancel', type: outlinedButtonTypes.TYPE1, onPress: () => setAsking(false) },
          {
            text: 'Yes',
            disabled: isLeaving,
            isLoading: isLeaving,
            onPress: () => {
              optOut();
              close();
            },
          },
        ]}
      />
    </>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  content: { paddingHorizontal: space.l, paddingVertical: space.xl },
  title: { ...text.sectionTitle, textAlign: 'center' },
  text: { ...text.body, marginVertical: space.m, textAlign: 'center' },
});
