import { weakMapMemoize } from 'reselect';
import type { Money, PaymentTransaction, ResidentStatement, TransactionEdge } from '@core/api/types';
import { toDateTime } from '@core/utils/time';
import type { HistoryPage } from '../state/actions';
import { displayMoney, usd } from './money';

/** The payment is pending. */
export const getIsProcessing = ({ node }: Pick<TransactionEdge, 'node'>): boolean =>
  node.status === 'Processing';

/** Whether the property doesn't get the money. Ignores case, since rows have the status in lower case. */
export const getHasFailed = ({ status = '' }: { status?: string }): boolean =>
  ['returned', 'cancelled', 'declined'].includes(status.toLowerCase());

/** "NSF - Not enough money in the account" */
function getReturnReason([adjustment]: NonNullable<PaymentTransaction['adjustmentDetails']> = []): string {
  const { reason, reasonSummary = '' } = adjustment ?? {};
  return reason ? `${reason} - ${reasonSummary}` : '';
}

/** The year in the phone's time zone. */
const yearOf = (date: string | undefined): string => (date ? String(toDateTime(date).year) : '');

/** A payment as lists and its receipt show it. */
export type PaymentHistoryRow = ReturnType<typeof toRow>;

/** Memoized for each payment, so that rows aren't rendered again when more payments arrive. */
const toRow = weakMapMemoize(({ cursor, node }: TransactionEdge) => ({
  transId: node.transId,
  cursor,
  voidable: !!node.voidable,
  amount: displayMoney(node.totalAmount),
  accountName: node.paymentMethodName ?? '',
  status: (node.status ?? '').toLowerCase(),
  date: node.transactionDate,
  year: yearOf(node.transactionDate),
  paymentType: node.isAutopay ? 'Auto Pay' : 'One Time',
  unitAmount: node.unitAmount?.amount,
  feeAmount: node.feeAmount?.amount,
  paymentFields: node.paymentFields ?? [],
  propertyName: node.propertyName,
  returnReason: getReturnReason(node.adjustmentDetails),
  notes: node.notes ?? '',
  isExpressPay: !!node.isExpressPay,
  expressPayFee: node.expressPayFee,
  /** The kind of payment, as the service names it. */
  payment: node.paymentType ?? '',
}));

/** Pending payments come first; the others begin at `breakpointId`. */
export function transformPaymentHistoryData({ data = [], hasNextPage = false }: Partial<HistoryPage>) {
  const others = data.filter((edge) => !getIsProcessing(edge));
  return {
    paymentHistoryData: [...data.filter(getIsProcessing), ...others].map((edge) => toRow(edge)),
    breakpointId: others[0]?.cursor ?? '',
    hasMore: hasNextPage,
  };
}

/** Newest first. */
export function groupByYear<Row extends { year: string }>(rows: readonly Row[]) {
  const years = [...new Set(rows.map(({ year }) => year))].sort((a, b) => Number(b) - Number(a));
  return years.map((title) => ({ title, data: rows.filter(({ year }) => year === title) }));
}

const nothing: Money = usd(0);

export const transformStatementsData = (statements: readonly ResidentStatement[]) =>
  statements.map(({ amountDue = nothing, dueDate, statementUrl }) => ({
    amount: displayMoney(amountDue),
    date: dueDate,
    year: yearOf(dueDate),
    statementUrl,
  }));
