import { createSelector } from 'reselect';
import { keepSame } from '@core/store/keepSame';
import type { RootState } from '@/store/state';
import { paymentsReducer, type PaymentsState } from './reducer';

let shown: PaymentsState | undefined;

/** What residents see: what is held, and over it what they have just changed. */
export const getPayments = createSelector(
  [(state: Pick<RootState, 'payments'>) => state.payments],
  (payments) => (shown = keepSame(shown, payments.edits.reduce(paymentsReducer, payments))),
);
