import { useState } from 'react';
import { weakMapMemoize } from 'reselect';
import { useAppSelector, useAppStore } from '@/store/hooks';
import type { ServerData } from '@/store/hooks/server';
import type { Kind, PaymentData } from './actions';
import { createOperations, type PaymentOperations } from './operations';
import { read, sources } from './reading';
import type { PaymentsState } from './reducer';
import { getPayments } from './selectors';

/** The data and operations of the payments screens. */
export type PaymentContextValue = PaymentsState & PaymentOperations;

const operationsOf = weakMapMemoize(createOperations);

/** Renders the calling component again only when a member changes that it has read. */
export function usePaymentContext(): PaymentContextValue {
  'use no memo'; // `getState` gives another state each time, which the compiler can't know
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

/** What the state had when the component was mounted, for `sendOnce`: `useKnown(getKnownPurchase)`. */
export function useKnown<Known>(get: (payments: PaymentsState) => Known): Known {
  const { getState } = useAppStore();
  const [known] = useState(() => get(getPayments(getState())));
  return known;
}
