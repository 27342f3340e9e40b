import { createShown } from '@/store/edits/createShown';
import type { RootState } from '@/store/state';
import type { Kept } from '@/store/unanswered/sendOnce';
import { paymentsReducer, type PaymentsState } from './reducer';

/** The state with the resident's unconfirmed edits applied. */
export const getPayments = createShown(
  ({ payments }: Pick<RootState, 'payments' | 'edits'>) => payments,
  paymentsReducer,
);

// What exists already, in the form that `sendOnce` compares. Undefined until it was read.

type Known<Part extends keyof PaymentsState> = (payments: Pick<PaymentsState, Part>) => Kept[] | undefined;

/** Without the payments of autopays, which the resident doesn't make. */
export const getKnownPayments: Known<'paymentHistory'> = ({ paymentHistory }) =>
  paymentHistory.data
    ?.filter(({ node }) => !node.isAutopay)
    .map(({ node }) => ({ id: String(node.transId), date: node.transactionDate }));

export const getKnownAutopays: Known<'autopays'> = ({ autopays: { data } }) =>
  data && [
    ...(data.fixedAutopays ?? []).map(({ id }) => ({ id: `Fixed ${id}` })),
    ...(data.variableAutopays ?? []).map(({ id }) => ({ id: `Variable ${id}` })),
  ];

/** There is at most one. */
export const getKnownPurchase: Known<'creditReportingConfig'> = ({ creditReportingConfig: config }) => {
  const date = config?.purchaseDetails?.purchaseDate;
  return config && (date ? [{ id: date }] : []);
};
