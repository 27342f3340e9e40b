import { useMemo } from 'react';
import { weakMapMemoize } from 'reselect';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { createOperations, type PaymentOperations } from './state/operations';
import type { PaymentsState } from './state/reducer';
import { getPayments } from './state/selectors';

/** What the payments screens know and can do. The operations are always the same, the data change with their content. */
export type PaymentContextValue = Omit<PaymentsState, 'edits' | 'unanswered'> & PaymentOperations;

const operationsOf = weakMapMemoize(createOperations);

export function usePaymentContext(): PaymentContextValue {
  const { run } = useAppStore();
  const data = useAppSelector(getPayments);
  return useMemo(() => ({ ...data, ...operationsOf(run) }), [data, run]);
}
