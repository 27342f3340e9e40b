import { useImperativeHandle, type Ref } from 'react';
import type { Id } from '@core/api/types';
import { useQuestion } from '../parts/useQuestion';
import { usePaymentContext } from '../state/usePaymentContext';

export type CancelTransactionHandle = { show: (transId: Id) => void };

/** Asks for confirmation before a pending payment is cancelled. */
export function CancelTransactionDialog({ ref }: { ref: Ref<CancelTransactionHandle> }) {
  const { voidPayment } = usePaymentContext();
  const [ask, question] = useQuestion();
  useImperativeHandle(ref, () => ({
    show: (transId) =>
      ask({
        title: 'Are you sure you wish to cancel this transaction?',
        onYes: () => void voidPayment(transId),
      }),
  }));
  return question;
}
