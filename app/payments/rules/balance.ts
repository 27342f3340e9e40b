import type { BalanceDetail, PaymentField, PaymentState, PaymentStatus } from '@core/api/types';
import { type CompanyMemoType, companyMemosTypes, paymentStatuses } from '@/vocabulary/appConstants';
import type { PaymentsState } from '../state/reducer';
import { usd } from './money';

const states: readonly string[] = Object.values(paymentStatuses);

/** A state that this app doesn't know leaves the resident free to pay. */
export const getPaymentStatus = ({ state }: PaymentStatus = {}): PaymentState =>
  state && states.includes(state) ? state : paymentStatuses.UNLOCKED_ZERO;

type Balance = { data?: BalanceDetail };

export const getAllPaymentFields = ({ data }: Balance): PaymentField[] => [
  ...(data?.paymentFields ?? []),
  ...(data?.optionalPaymentFields ?? []),
];

/** What has no amount yet can be added to a payment, but doesn't belong to it. A single charge always does. */
export function getRegularAndOptionalPaymentFields({ data = {} }: Balance) {
  const { paymentFields = [], optionalPaymentFields = [] } = data;
  const isOpen = ({ money }: PaymentField) => !!money?.amount;
  const regular = paymentFields.filter(isOpen);
  const optional = [...optionalPaymentFields, ...paymentFields.filter((field) => !isOpen(field))];
  return regular.length === 0 && optional.length === 1
    ? { paymentFields: optional, optionalPaymentFields: [] }
    : { paymentFields: regular, optionalPaymentFields: optional };
}

/** Whether the resident may choose how much of it he pays. */
export const getEditable = (fields: readonly PaymentField[]): boolean =>
  fields.some(({ locked }) => locked !== true);

/** Of a locked charge of nothing, nothing can be paid. */
export const isActive = ({ locked, money }: PaymentField): boolean => !locked || !!money?.amount;

export const setAmount = (fields: readonly PaymentField[], key: string, cents: number) =>
  fields.map((field) => (field.key === key && !field.locked ? { ...field, money: usd(cents) } : field));

const memo =
  (type: CompanyMemoType) =>
  ({ data = [] }: PaymentsState['companyMemos']): string =>
    data.find((companyMemo) => companyMemo.type === type)?.message ?? '';

// What the property's company has to say at these places.
export const getReviewAgreeMemo = memo(companyMemosTypes.REVIEW_AGREE);
export const getReviewTermsMemo = memo(companyMemosTypes.REVIEW_TERMS);
export const getHomeDisclaimerMemo = memo(companyMemosTypes.HOME_DISCLAIMER);
