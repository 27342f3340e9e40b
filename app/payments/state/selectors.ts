import { createShown } from '@/store/edits/createShown';
import type { RootState } from '@/store/state';
import { paymentsReducer } from './reducer';

/** The state with the resident's unconfirmed edits applied. */
export const getPayments = createShown(
  ({ payments }: Pick<RootState, 'payments' | 'edits'>) => payments,
  paymentsReducer,
);
