import type { PaymentTransaction } from '@core/api/types';
import type { ServerItem } from '@/store/unanswered/arrived';
import { getHasPending } from '../rules/balance';
import { getHasFailed, getIsProcessing } from '../rules/history';
import { HISTORY_PAGE, type PaymentsState } from './reducer';

// What exists already, in the form that `sendOnce` compares. Undefined until it was read.

type Known<Part extends keyof PaymentsState> = (
  payments: Pick<PaymentsState, Part>,
) => ServerItem[] | undefined;

function getOutcome(node: PaymentTransaction): ServerItem['outcome'] {
  if (getIsProcessing({ node })) return undefined;
  return getHasFailed(node) ? 'failed' : 'paid';
}

/**
 * A pending payment that isn't in the history yet has no id. Only the first page of the history is used: payments from
 * later pages would be taken for new ones when they are loaded.
 */
export const getKnownPayments: Known<'paymentHistory' | 'paymentStatus'> = ({
  paymentHistory: { data },
  paymentStatus,
}) => {
  const isUntold = getHasPending({ paymentStatus }) && !data?.some(getIsProcessing);
  const told = data?.slice(0, HISTORY_PAGE).map(({ node }) => ({
    id: String(node.transId),
    date: node.transactionDate,
    isAutomatic: node.isAutopay,
    outcome: getOutcome(node),
    amounts: [node.unitAmount, node.totalAmount].flatMap((money) => money?.amount ?? []),
  }));
  return told && [...told, ...(isUntold ? [{}] : [])];
};

export const getKnownAutopays: Known<'autopays'> = ({ autopays: { data } }) =>
  data && [
    ...(data.fixedAutopays ?? []).map(({ id }) => ({ id: `Fixed ${id}` })),
    ...(data.variableAutopays ?? []).map(({ id }) => ({ id: `Variable ${id}` })),
  ];

export const getKnownMethods: Known<'paymentMethods'> = ({ paymentMethods: { data } }) =>
  data?.map(({ id }) => ({ id: String(id) }));

/** There is at most one purchase, so its date can be its id. */
export const getKnownPurchase: Known<'creditReportingConfig'> = ({ creditReportingConfig: config }) => {
  const date = config?.purchaseDetails?.purchaseDate;
  return config && (date ? [{ id: date }] : []);
};
