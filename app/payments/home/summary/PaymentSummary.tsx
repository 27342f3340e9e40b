import { View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { getAllPaymentFields, getEditable, getPaymentStatus } from '../../rules/balance';
import { getUnitAmount } from '../../rules/money';
import { usePayments } from '../../state/usePaymentContext';
import { AmountDetails } from './AmountDetails';
import { BalanceDoubt } from './BalanceDoubt';
import { TopLine } from './TopLine';

/** The state of the account. With `name` the resident is greeted. */
export function PaymentSummary({ name }: { name?: string }) {
  const status = usePayments(({ paymentStatus }) => getPaymentStatus(paymentStatus));
  const balanceDetail = usePayments(({ balanceDetail }) => balanceDetail);
  const nextAutoPay = usePayments(({ autopays }) => autopays.nextAutoPay);
  const lastPayment = usePayments(({ paymentHistory }) => paymentHistory.data?.[0]?.node);
  const fields = getAllPaymentFields(balanceDetail);
  return (
    <View style={status === 'PROCESSING' && styles.accent}>
      <TopLine nextAutoPay={nextAutoPay ?? {}} name={name} />
      <View style={styles.details}>
        <BalanceDoubt />
        <AmountDetails
          status={status}
          balance={{
            fields,
            lineItems: balanceDetail.data?.lineItems ?? [],
            amount: getUnitAmount(fields),
            isEditable: getEditable(fields),
          }}
          lastPayment={lastPayment}
        />
      </View>
    </View>
  );
}

const { space, theme } = appStyles;
const styles = createThemedStyles({
  accent: { backgroundColor: theme.accentLight15 },
  details: { padding: space.l, paddingTop: space.xl, gap: space.m },
});
