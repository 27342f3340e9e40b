import { Text, View } from 'react-native';
import type { PaymentTransaction } from '@core/api/types';
import { toDateTime } from '@core/utils/time';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';
import { UnderlinedText } from '../../parts/UnderlinedText';
import { displayMoney } from '../../rules/money';
import { payAnyAmount } from '../pay';

export const getLastPaymentData = ({
  totalAmount,
  transactionDate,
  isAutopay,
  paymentMethodName,
  status,
}: PaymentTransaction) => ({
  amount: displayMoney(totalAmount),
  date: transactionDate && toDateTime(transactionDate).toFormat('MM/dd/yy'),
  paymentType: isAutopay ? 'Auto Pay' : 'One Time Payment',
  paymentMethodName,
  status,
});

/** The newest payment. It is absent while the history can't be read. */
export function LastPayment({ payment }: { payment?: PaymentTransaction }) {
  const shown = payment && getLastPaymentData(payment);
  return (
    <View style={styles.content}>
      <UnderlinedText text="Last Payment" />
      {shown && (
        <View style={styles.columns}>
          <View style={styles.left}>
            <Text maxFontSizeMultiplier={1.6} style={styles.amount}>
              {shown.amount}
            </Text>
            <Text numberOfLines={appStyles.oneLine} style={styles.method}>
              {shown.paymentMethodName}
            </Text>
            <Text style={styles.small}>{shown.paymentType}</Text>
          </View>
          <View style={styles.right}>
            <Text style={styles.method}>{shown.date}</Text>
            <Text style={styles.small}>{shown.status}</Text>
          </View>
        </View>
      )}
      <View style={styles.button}>
        <SolidButton text="Make Another Payment" onPress={payAnyAmount} />
      </View>
    </View>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  content: { gap: space.m },
  columns: { ...appStyles.splitRow, alignItems: 'flex-end' },
  left: { flexShrink: 1, gap: space.xs },
  right: { ...appStyles.splitEnd, gap: space.xs },
  amount: text.amount,
  method: text.label,
  small: { ...text.small, color: theme.text1 },
  button: { alignItems: 'center', marginTop: space.s },
});
