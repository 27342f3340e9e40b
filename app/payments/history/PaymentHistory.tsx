import { Text } from 'react-native';
import { navigation } from '@core/services/navigation';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useServerAction } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { type PaymentHistoryRow, transformPaymentHistoryData } from '../rules/history';
import { usePaymentContext, usePaymentData, usePayments } from '../state/usePaymentContext';
import { Timeline, TimelineRow } from './Timeline';
import { useCancelPayment } from './useCancelPayment';

/** All payments. Pending ones come first and can still be cancelled. */
export default function PaymentHistory() {
  const answer = usePaymentData('paymentHistory');
  const paymentHistory = usePayments(({ paymentHistory }) => paymentHistory);
  const { getNextPaymentHistory, refreshPaymentHistory } = usePaymentContext();
  const { paymentHistoryData, breakpointId, hasMore } = transformPaymentHistoryData(paymentHistory);
  const [readMore, isReading] = useServerAction(getNextPaymentHistory);
  const [refresh, isRefreshing] = useServerAction(refreshPaymentHistory);
  const [cancel, question] = useCancelPayment();
  // Inside the callback below this would be a new function in each render, and every row would be rendered again.
  const renderRow = (payment: PaymentHistoryRow) => (
    <TimelineRow {...payment} link={{ text: 'view details', onPress: () => openReceipt(payment) }}>
      <Text style={styles.type}>{payment.paymentType}</Text>
      {payment.voidable && (
        <UnderlinedTextButton
          text="cancel"
          accessibilityLabel={`cancel ${payment.amount}`}
          textStyle={styles.cancel}
          underlinedColor={appStyles.theme.getErrorText()}
          onPress={() => cancel(payment.transId)}
        />
      )}
    </TimelineRow>
  );
  return (
    <>
      <WhenLoaded answer={answer} failure="Your payments could not be loaded.">
        {() => (
          <Timeline
            data={paymentHistoryData}
            breakpointId={breakpointId}
            emptyMessage="No Previous Payments"
            isRefreshing={isRefreshing}
            onRefresh={refresh}
            isLoadingMore={isReading}
            onEndReached={() => hasMore && readMore()}
            renderRow={renderRow}
          />
        )}
      </WhenLoaded>
      {question}
    </>
  );
}

const openReceipt = ({ status, returnReason, ...payment }: PaymentHistoryRow) =>
  navigation.navigate('PaymentReceipt', {
    isDetails: true,
    transId: payment.transId,
    transactionDate: payment.date,
    unitAmount: payment.unitAmount,
    totalFee: payment.feeAmount,
    allPaymentFields: payment.paymentFields,
    selectedMethod: payment.accountName,
    propertyName: payment.propertyName,
    statusData: { status, returnReason },
    paymentNotes: payment.notes,
    isExpressPay: payment.isExpressPay,
    expressPayFee: payment.expressPayFee,
    paymentType: payment.payment,
  });

const styles = createThemedStyles({
  type: appStyles.text.small,
  cancel: { color: appStyles.theme.errorText },
});
