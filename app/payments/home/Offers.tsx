import { appStyles } from '@/theme';
import { getShowScheduledPayments } from '../rules/autopays';
import { getPaymentStatus } from '../rules/balance';
import { usePayments } from '../state/usePaymentContext';
import { PaymentAd } from './adverts/PaymentAd';
import { ScheduledPayments } from './scheduled/ScheduledPayments';

/** An advert and the scheduled payments. */
export function Offers() {
  const isProcessing = usePayments(({ paymentStatus }) => getPaymentStatus(paymentStatus)) === 'PROCESSING';
  const hasScheduled = usePayments(getShowScheduledPayments);
  return (
    <>
      <PaymentAd accentColor={isProcessing ? appStyles.theme.getAccentLight15() : undefined} />
      {hasScheduled && <ScheduledPayments />}
    </>
  );
}
