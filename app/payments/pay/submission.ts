import type { PaymentContextValue } from '../usePaymentContext';

type MakePayment = PaymentContextValue['makePayment'];

/**
 * What "Make Payment" does. One wizard makes one payment: nothing comes of a press while another is under way, and once
 * something was paid there is nothing left to press for.
 */
export function createSubmission(
  makePayment: MakePayment,
  setIsSending: (isSending: boolean) => void,
): MakePayment {
  let isLocked = false;
  return async (...payment) => {
    if (isLocked) return undefined;
    isLocked = true;
    setIsSending(true);
    const result = await makePayment(...payment);
    const isOver = !result || result.outcome === 'paid' || result.outcome === 'found';
    if (!isOver) {
      isLocked = false;
      setIsSending(false);
    }
    return result;
  };
}
