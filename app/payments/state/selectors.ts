import type { RootState } from '@/store/state';

/** The rules over these data come with the payment context, which alone reads them here. */
export const getPayments = (state: Pick<RootState, 'payments'>) => state.payments;
