import { useMemo, useState } from 'react';
import { weakMapMemoize } from 'reselect';
import { useAppSelector, useAppStore } from '@/store/hooks';
import type { ServerData } from '@/store/hooks/server';
import type { Kind, PaymentData } from './actions';
import { createOperations, type PaymentOperations } from './operations';
import { read, sources } from './reading';
import type { PaymentsState } from './reducer';
import { getPayments } from './selectors';

/** What the payments screens know and can do. The operations are always the same, the data change with their content. */
export type PaymentContextValue = PaymentsState & PaymentOperations;

const operationsOf = weakMapMemoize(createOperations);

export function usePaymentContext(): PaymentContextValue {
  const { run } = useAppStore();
  const data = useAppSelector(getPayments);
  return useMemo(() => ({ ...data, ...operationsOf(run) }), [data, run]);
}

const getters: { [Name in Kind]: { get: (payments: PaymentsState) => PaymentData[Name] | undefined } } =
  sources;

/** What is known of one kind of data, for `WhenLoaded`: not read yet, read, or failed. */
export function usePaymentData<Name extends Kind>(kind: Name): ServerData<PaymentData[Name]> {
  const { run } = useAppStore();
  const payments = usePaymentContext();
  return {
    data: getters[kind].get(payments),
    isLoading: !payments.failed[kind],
    refetch: () => void run(read, kind),
  };
}

/** What there was when the view was opened: `useKnown(getKnownPayments)`, for what must be sent only once. */
export function useKnown<Known>(get: (payments: PaymentsState) => Known): Known {
  const { getState } = useAppStore();
  const [known] = useState(() => get(getPayments(getState())));
  return known;
}
