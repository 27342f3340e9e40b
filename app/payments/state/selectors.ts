import { createShown } from '@/store/edits/createShown';
import type { RootState } from '@/store/state';
import type { Kept } from '@/store/unanswered/sendOnce';
import { paymentsReducer, type PaymentsState } from './reducer';

/** What residents see: what the service said, and over it what they have just changed. */
export const getPayments = createShown(
  ({ payments }: Pick<RootState, 'payments' | 'edits'>) => payments,
  paymentsReducer,
);

// What is there already, as `sendOnce` compares it. Absent as long as nobody knows.

type Known<Part extends keyof PaymentsState> = (payments: Pick<PaymentsState, Part>) => Kept[] | undefined;

/** The resident's own payments: autopays run by themselves. */
export const getKnownPayments: Known<'paymentHistory'> = ({ paymentHistory }) =>
  paymentHistory.data
    ?.filter(({ node }) => !node.isAutopay)
    .map(({ node }) => ({ id: String(node.transId), date: node.transactionDate }));

export const getKnownAutopays: Known<'autopays'> = ({ autopays: { data } }) =>
  data && [
    ...(data.fixedAutopays ?? []).map(({ id }) => ({ id: `Fixed ${id}` })),
    ...(data.variableAutopays ?? []).map(({ id }) => ({ id: `Variable ${id}` })),
  ];

/** One at most. */
export const getKnownPurchase: Known<'creditReportingConfig'> = ({ creditReportingConfig: config }) => {
  const date = config?.purchaseDetails?.purchaseDate;
  return config && (date ? [{ id: date }] : []);
};
