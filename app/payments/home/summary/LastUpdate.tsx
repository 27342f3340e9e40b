import { Text } from 'react-native';
import { DateTime } from 'luxon';
import { useNow } from '@core/hooks/useNow';
import { useAppSelector } from '@/store/hooks';
import { getIsConnected } from '@/store/network/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { usePayments } from '../../state/usePaymentContext';

const OLD_MS = 60 * 60_000;

/** Says how old the balance is when it can't be read again: somebody may have paid since, or the rent may be due. */
export function LastUpdate() {
  const now = useNow();
  const readAt = usePayments(({ balanceReadAt }) => balanceReadAt) ?? now;
  const hasFailed = usePayments(({ failed }) => !!failed.balanceDetail || !!failed.paymentStatus);
  const isConnected = useAppSelector(getIsConnected);
  if (now - readAt < OLD_MS || (isConnected && !hasFailed)) return null;
  return (
    <Text role="status" style={styles.text}>
      {`Not updated since ${DateTime.fromMillis(readAt).toFormat('cccc, LLL d, h:mm a')}`}
    </Text>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  text: { ...text.small, color: theme.errorText, textAlign: 'center', marginBottom: space.m },
});
