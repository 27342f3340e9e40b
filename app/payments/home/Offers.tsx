import { appStyles } from '@/theme';
import { getShowScheduledPayments } from '../rules/autopays';
import { getHasPending } from '../rules/balance';
import { usePayments } from '../state/usePaymentContext';
import { PaymentAd } from './adverts/PaymentAd';
import { ScheduledPayments } from './scheduled/ScheduledPayments';

/** An advert and the scheduled payments. */
export function Offers() {
  const hasPending = usePayments(getHasPending);
  const hasScheduled = usePayments(getShowScheduledPayments);
  return (
    <>
      <PaymentAd accentColor={hasPending ? appStyles.theme.getAccentLight15() : undefined} />
      {hasScheduled && <ScheduledPayments />}
    </>
  );
}
