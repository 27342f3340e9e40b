import type { Id } from '@core/api/types';
import { useQuestion } from '../parts/useQuestion';
import { usePaymentContext } from '../state/usePaymentContext';

/** Cancels a pending payment after a confirmation: `const [cancel, question] = useCancelPayment()`. */
export function useCancelPayment() {
  const { voidPayment } = usePaymentContext();
  const [ask, question] = useQuestion();
  const cancel = (transId: Id) =>
    ask({
      title: 'Are you sure you wish to cancel this transaction?',
      onYes: () => void voidPayment(transId),
    });
  return [cancel, question] as const;
}
