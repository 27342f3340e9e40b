import { Text } from 'react-native';
import { navigation } from '@core/services/navigation';
import { appStyles, createThemedStyles } from '@/theme';
import { useCancelPayment } from '../../history/useCancelPayment';
import { transformPaymentHistoryData } from '../../rules/history';
import { formatTransactionTime } from '../../rules/dates';
import { usePaymentData } from '../../state/usePaymentContext';
import { ActionSheet } from './ActionSheet';
import { Row, RowLink } from './rows';

type Props = { isVisible: boolean; onClose: () => void };

/** The newest payments. Pending ones can be cancelled. */
export function HistorySheet({ isVisible, onClose }: Props) {
  const [cancel, question] = useCancelPayment();
  return (
    <>
      <ActionSheet
        title="Payment History"
        isVisible={isVisible}
        onClose={onClose}
        button={{ text: 'View More', onPress: () => navigation.navigate('PaymentHistory') }}
        answer={usePaymentData('paymentHistory')}
        failure="Your payments could not be loaded."
      >
        {(data) =>
          transformPaymentHistoryData({ data })
            .paymentHistoryData.slice(0, 3)
            .map(({ transId, amount, accountName, status, date, voidable }) => (
              <Row
                key={transId}
                start={<Text style={styles.amount}>{amount}</Text>}
                title={accountName}
                details={[status, formatTransactionTime(date)]}
              >
                {voidable && (
                  <RowLink
                    text="Cancel"
                    label={`Cancel ${amount}`}
                    color={appStyles.theme.getErrorText()}
                    onPress={() => cancel(transId)}
                  />
                )}
              </Row>
            ))
        }
      </ActionSheet>
      {question}
    </>
  );
}

const styles = createThemedStyles({ amount: { ...appStyles.text.label, minWidth: '24%' } });
