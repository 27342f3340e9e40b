import { Text } from 'react-native';
import { DateTime } from 'luxon';
import { useNow } from '@core/hooks/useNow';
import { useAppSelector } from '@/store/hooks';
import { getIsConnected } from '@/store/network/selectors';
import { getNotes } from '@/store/unanswered/reducer';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { usePayments } from '../../state/usePaymentContext';

const OLD_MS = 60 * 60_000;

/**
 * Warns that the balance may be outdated: a payment is on its way, or an old balance can't be read again. If it
 * `mustBeCurrent`, one of the two is enough.
 */
export function BalanceDoubt({ mustBeCurrent = false }: { mustBeCurrent?: boolean }) {
  const now = useNow();
  const isPaying = useAppSelector((state) => 'payment' in getNotes(state));
  const readAt = usePayments(({ balanceReadAt }) => balanceReadAt);
  const hasFailed = usePayments(({ failed }) => !!failed.balanceDetail);
  const isUnreadable = !useAppSelector(getIsConnected) || hasFailed;

  function getWarning() {
    if (isPaying) return appMessages.paymentOnItsWay;
    if (readAt === undefined) return undefined;
    const isOld = now - readAt >= OLD_MS;
    const isInDoubt = mustBeCurrent ? isOld || isUnreadable : isOld && isUnreadable;
    return isInDoubt
      ? `Not updated since ${DateTime.fromMillis(readAt).toFormat('ccc, LLL d, h:mm a')}`
      : undefined;
  }
  const warning = getWarning();
  return (
    warning && (
      <Text role="status" style={styles.text}>
        {warning}
      </Text>
    )
  );
}

const { text, theme } = appStyles;
const styles = createThemedStyles({
  text: { ...text.small, color: theme.errorText, textAlign: 'center' },
});
