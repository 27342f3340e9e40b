import type { Money, PaymentTransaction, ResidentStatement, TransactionEdge } from '@core/api/types';
import { toDateTime } from '@core/utils/time';
import type { PaymentsState } from '../state/reducer';
import { displayMoney, usd } from './money';

/** It is still on its way. */
export const getIsProcessing = ({ node }: TransactionEdge): boolean => node.status === 'Processing';

type History = Pick<PaymentsState['paymentHistory'], 'data' | 'hasNextPage'>;

export const getLastPayment = ({ data }: Pick<History, 'data'>) => data[0]?.node;

/** "NSF - Not enough money in the account" */
function getReturnReason([adjustment]: NonNullable<PaymentTransaction['adjustmentDetails']> = []): string {
  const { reason, reasonSummary = '' } = adjustment ?? {};
  return reason ? `${reason} - ${reasonSummary}` : '';
}

/** A payment as lists and its receipt show it. */
export type PaymentHistoryRow = ReturnType<typeof generateResultForPaymentHistory>;

export const generateResultForPaymentHistory = ({ cursor, node }: TransactionEdge) => ({
  transId: node.transId,
  cursor,
  voidable: !!node.voidable,
  amount: displayMoney(node.totalAmount),
  accountName: node.paymentMethodName ?? '',
  status: (node.status ?? '').toLowerCase(),
  date: node.transactionDate,
  paymentType: node.isAutopay ? 'Auto Pay' : 'One Time',
  unitAmount: node.unitAmount?.amount,
  feeAmount: node.feeAmount?.amount,
  paymentFields: node.paymentFields ?? [],
  propertyName: node.propertyName ?? '',
  returnReason: getReturnReason(node.adjustmentDetails),
  notes: node.notes ?? '',
  isExpressPay: !!node.isExpressPay,
  expressPayFee: node.expressPayFee,
  /** The service's own name of its kind. */
  payment: node.paymentType ?? '',
});

/** Payments on their way come first; the others begin at `breakpointId`. */
export function transformPaymentHistoryData({ data, hasNextPage }: History) {
  const others = data.filter((edge) => !getIsProcessing(edge));
  return {
    paymentHistoryData: [...data.filter(getIsProcessing), ...others].map(generateResultForPaymentHistory),
    breakpointId: others[0]?.cursor ?? '',
    hasMore: hasNextPage,
  };
}

/** By the year on the resident's own calendar, newest first. */
export function getSectionListData<Row extends { date?: string }>(rows: readonly Row[]) {
  const years = new Map<string, Row[]>();
  for (const row of rows) {
    const year = row.date ? toDateTime(row.date).toFormat('yyyy') : '';
    years.set(year, [...(years.get(year) ?? []), row]);
  }
  return [...years]
    .map(([title, data]) => ({ title, data }))
    .sort((a, b) => Number(b.title) - Number(a.title));
}

const nothing: Money = usd(0);

export const transformStatementsData = (statements: readonly ResidentStatement[]) =>
  statements.map(({ amountDue = nothing, dueDate, statementUrl }) => ({
    amount: displayMoney(amountDue),
    date: dueDate,
    statementUrl,
  }));
