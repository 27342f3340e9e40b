import { Text, View } from 'react-native';
import { Line } from '@/components/cards/Line';
import { useAppSelector } from '@/store/hooks';
import { profileSelector } from '@/store/profile/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { getAllPaymentFields } from '../../rules/balance';
import { displayMoney, getUnitAmount, usd } from '../../rules/money';
import { usePayments } from '../../state/usePaymentContext';

/** The whole balance, for comparison with the amounts below. Left out if the property keeps no balances. */
export function CurrentBalance() {
  const isIntegratedUser = useAppSelector(profileSelector.isIntegratedUser);
  const balance = usePayments(({ balanceDetail }) => getUnitAmount(getAllPaymentFields(balanceDetail)));
  if (!isIntegratedUser && balance === 0) return null;
  return (
    <View style={styles.content}>
      <View style={styles.balance}>
        <Text style={styles.name}>My Current Balance</Text>
        <Text style={styles.amount}>{displayMoney(usd(balance))}</Text>
      </View>
      <Line />
    </View>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  content: { gap: space.m },
  balance: appStyles.splitRow,
  name: { ...text.body, flexShrink: 1 },
  amount: { ...text.rowTitle, ...text.strong, color: theme.primaryDark25 },
});
