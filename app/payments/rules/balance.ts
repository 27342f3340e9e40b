import type { BalanceDetail, PaymentField, PaymentState, PaymentStatus } from '@core/api/types';
import { type CompanyMemoType, companyMemosTypes, paymentStatuses } from '@/vocabulary/appConstants';
import type { PaymentsState } from '../state/reducer';
import { usd } from './money';

const states: readonly string[] = Object.values(paymentStatuses);

/** With an unknown state the resident can still pay. */
export const getPaymentStatus = ({ state }: PaymentStatus = {}): PaymentState =>
  state && states.includes(state) ? state : paymentStatuses.UNLOCKED_ZERO;

/** Whether a payment is pending. The balance still includes it. */
export const getHasPending = ({ paymentStatus }: Pick<PaymentsState, 'paymentStatus'>): boolean =>
  paymentStatus?.state === paymentStatuses.PROCESSING;

type Balance = { data?: BalanceDetail };

/** `id` identifies the charge in the list. Its key can't, since several charges may have none. */
export type Charge = PaymentField & { id: number };

export const getAllPaymentFields = ({ data }: Balance): Charge[] =>
  [...(data?.paymentFields ?? []), ...(data?.optionalPaymentFields ?? [])].map((field, id) => ({
    ...field,
    id,
  }));

/** Charges without an amount are optional, unless there is only one charge. */
export function getRegularAndOptionalPaymentFields(balance: Balance) {
  const charges = getAllPaymentFields(balance);
  const count = balance.data?.paymentFields?.length ?? 0;
  const isOpen = ({ money }: Charge) => !!money?.amount;
  const regular = charges.slice(0, count).filter(isOpen);
  const optional = [...charges.slice(count), ...charges.slice(0, count).filter((charge) => !isOpen(charge))];
  return regular.length === 0 && optional.length === 1
    ? { paymentFields: optional, optionalPaymentFields: [] }
    : { paymentFields: regular, optionalPaymentFields: optional };
}

/** Whether the resident may change any amount. */
export const getEditable = (fields: readonly PaymentField[]): boolean =>
  fields.some(({ locked }) => locked !== true);

/** Whether the property owes this amount to the resident. */
export const isCredit = ({ money }: PaymentField): boolean => !!money && money.amount < 0;

/** A locked charge without an amount can't be paid. */
export const isActive = ({ locked, money }: PaymentField): boolean => !locked || !!money?.amount;

export const setAmount = (charges: readonly Charge[], id: number, cents: number) =>
  charges.map((charge) => (charge.id === id && !charge.locked ? { ...charge, money: usd(cents) } : charge));

const memo =
  (type: CompanyMemoType) =>
  ({ companyMemos: { data = [] } }: Pick<PaymentsState, 'companyMemos'>): string =>
    data.find((companyMemo) => companyMemo.type === type)?.message ?? '';

// Texts that the property's company shows on these pages.
export const getReviewAgreeMemo = memo(companyMemosTypes.REVIEW_AGREE);
export const getReviewTermsMemo = memo(companyMemosTypes.REVIEW_TERMS);
export const getHomeDisclaimerMemo = memo(companyMemosTypes.HOME_DISCLAIMER);
