import { useState } from 'react';
import { weakMapMemoize } from 'reselect';
import { keepSame } from '@core/store/keepSame';
import { useAppSelector, useAppStore } from '@/store/hooks';
import type { ServerData } from '@/store/hooks/server';
import { type ServerItem, takeFormSnapshot } from '@/store/unanswered/arrived';
import { getNotes } from '@/store/unanswered/reducer';
import type { Kind, PaymentData } from './actions';
import { createOperations, type PaymentOperations } from './operations';
import { read, sources } from './reading';
import type { PaymentsState } from './reducer';
import { getPayments } from './selectors';

const operationsOf = weakMapMemoize(createOperations);

/** The operations of the payments screens. What they show comes from `usePayments`. */
export const usePaymentContext = (): PaymentOperations => operationsOf(useAppStore().run);

const isSame = (before: unknown, next: unknown) => keepSame(before, next) === before;

/**
 * `usePayments(getAutoPayCount)`. The selector may build a new list or record each time: results are compared by their
 * content.
 */
export const usePayments = <Selected>(select: (payments: PaymentsState) => Selected): Selected =>
  useAppSelector((state) => select(getPayments(state)), isSame);

const getters: { [Name in Kind]: { get: (payments: PaymentsState) => PaymentData[Name] | undefined } } =
  sources;

/** What is known of one kind of data, for `WhenLoaded`: not read yet, read, or failed. */
export function usePaymentData<Name extends Kind>(kind: Name): ServerData<PaymentData[Name]> {
  const { run } = useAppStore();
  return {
    data: usePayments(getters[kind].get),
    hasFailed: usePayments(({ failed }) => !!failed[kind]),
    refetch: () => void run(read, kind),
  };
}

/**
 * Returns what the resident could know when the form opened, for `sendOnce`: `useOpened(getKnownPayments, 'payment')`.
 * `name` is only needed if an earlier request may have left a note: it is the note's name.
 */
export function useOpened(get: (payments: PaymentsState) => readonly ServerItem[] | undefined, name = '') {
  const { getState } = useAppStore();
  const [opened] = useState(() => takeFormSnapshot(get(getPayments(getState())), getNotes(getState())[name]));
  return opened;
}
