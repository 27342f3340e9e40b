import { appStyles } from '@/theme';
import { getShowScheduledPayments } from '../rules/autopays';
import { getPaymentStatus } from '../rules/balance';
import { usePaymentContext } from '../state/usePaymentContext';
import { PaymentAd } from './adverts/PaymentAd';
import { ScheduledPayments } from './scheduled/ScheduledPayments';

/** An advert and the scheduled payments. */
export function Offers() {
  const context = usePaymentContext();
  const isProcessing = getPaymentStatus(context.paymentStatus) === 'PROCESSING';
  return (
    <>
      <PaymentAd accentColor={isProcessing ? appStyles.theme.getAccentLight15() : undefined} />
      {getShowScheduledPayments(context) && <ScheduledPayments />}
    </>
  );
}
