import { useState } from 'react';
import { weakMapMemoize } from 'reselect';
import { useAppSelector, useAppStore } from '@/store/hooks';
import type { ServerData } from '@/store/hooks/server';
import type { Kind, PaymentData } from './actions';
import { createOperations, type PaymentOperations } from './operations';
import { read, sources } from './reading';
import type { PaymentsState } from './reducer';
import { getPayments } from './selectors';

/** What the payments screens know and can do. */
export type PaymentContextValue = PaymentsState & PaymentOperations;

const operationsOf = weakMapMemoize(createOperations);

/** A screen is drawn again when something changes that it reads from the value, and for nothing else. */
export function usePaymentContext(): PaymentContextValue {
  'use no memo'; // the compiler can't tell that the state is another one each time
  const { getState, run } = useAppStore();
  const [seen] = useState(() => new Map<PropertyKey, unknown>());
  const isAsSeen = (payments: PaymentsState) =>
    [...seen].every(([name, value]) => Reflect.get(payments, name) === value);
  useAppSelector(getPayments, (_before, now) => isAsSeen(now));

  const payments = getPayments(getState());
  return new Proxy(
    { ...payments, ...operationsOf(run) },
    {
      get(value, name) {
        const member: unknown = Reflect.get(value, name);
        if (typeof member !== 'function') seen.set(name, member);
        return member;
      },
    },
  );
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
