import type { BalanceDetail, PaymentField, PaymentState, PaymentStatus } from '@core/api/types';
import { type CompanyMemoType, companyMemosTypes, paymentStatuses } from '@/vocabulary/appConstants';
import type { PaymentsState } from '../state/reducer';
import { usd } from './money';

const states: readonly string[] = Object.values(paymentStatuses);

/** With an unknown state the resident can still pay. */
export const getPaymentStatus = ({ state }: PaymentStatus = {}): PaymentState =>
  state && states.includes(state) ? state : paymentStatuses.UNLOCKED_ZERO;

/** The balance still includes what was paid. */
export const getHasPending = ({ paymentStatus }: Pick<PaymentsState, 'paymentStatus'>): boolean =>
  paymentStatus?.state === paymentStatuses.PROCESSING;

type Balance = { data?: BalanceDetail };

export const getAllPaymentFields = ({ data }: Balance): PaymentField[] => [
  ...(data?.paymentFields ?? []),
  ...(data?.optionalPaymentFields ?? []),
];

/** Charges without an amount are optional, unless there is only one charge. */
export function getRegularAndOptionalPaymentFields({ data = {} }: Balance) {
  const { paymentFields = [], optionalPaymentFields = [] } = data;
  const isOpen = ({ money }: PaymentField) => !!money?.amount;
  const regular = paymentFields.filter(isOpen);
  const optional = [...optionalPaymentFields, ...paymentFields.filter((field) => !isOpen(field))];
  return regular.length === 0 && optional.length === 1
    ? { paymentFields: optional, optionalPaymentFields: [] }
    : { paymentFields: regular, optionalPaymentFields: optional };
}

/** Whether the resident may change any amount. */
export const getEditable = (fields: readonly PaymentField[]): boolean =>
  fields.some(({ locked }) => locked !== true);

/** A locked charge without an amount can't be paid. */
export const isActive = ({ locked, money }: PaymentField): boolean => !locked || !!money?.amount;

export const setAmount = (fields: readonly PaymentField[], key: string, cents: number) =>
  fields.map((field) => (field.key === key && !field.locked ? { ...field, money: usd(cents) } : field));

const memo =
  (type: CompanyMemoType) =>
  ({ companyMemos: { data = [] } }: Pick<PaymentsState, 'companyMemos'>): string =>
    data.find((companyMemo) => companyMemo.type === type)?.message ?? '';

// Texts that the property's company shows on these pages.
export const getReviewAgreeMemo = memo(companyMemosTypes.REVIEW_AGREE);
export const getReviewTermsMemo = memo(companyMemosTypes.REVIEW_TERMS);
export const getHomeDisclaimerMemo = memo(companyMemosTypes.HOME_DISCLAIMER);
