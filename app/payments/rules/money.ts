import type { Fee, FeeSet, Money, PaymentField, PaymentFieldInput, PaymentMethodType } from '@core/api/types';
import { money } from '@core/utils/money';

// Amounts are whole cents from the service to every payment that is sent. They become texts where they are drawn.

export const usd = (amount: number): Money => ({ currency: 'USD', amount });

/** "$1,234.50". An amount that isn't known shows as nothing. */
export const displayMoney = (amount: Partial<Money> = {}): string =>
  amount.amount === undefined ? '' : money.displayCentsAsDollars(amount.amount);

/** What the charges come to. */
export const getUnitAmount = (fields: readonly { money?: Money }[]): number =>
  fields.reduce((sum, field) => sum + (field.money?.amount ?? 0), 0);

/** The charges as fees are asked for them. */
export const constructPaymentFieldsFee = (fields: readonly PaymentField[]): PaymentFieldInput[] =>
  fields.map((field) => ({ key: field.key, money: field.money }));

/** The kind of a method is enough, so that fees are known before there is one. */
type Method = { __typename: PaymentMethodType };

/** Absent where the service named none: autopays know no PayPal, and nobody pays Flexible Rent here. */
export function getFee({ __typename }: Method, fees: FeeSet): Fee | undefined {
  switch (__typename) {
    case 'BankAccount':
      return fees.achFee;
    case 'CreditCard':
      return fees.creditCardFee;
    case 'DebitCard':
      return fees.debitCardFee;
    case 'PayPal':
      return fees.payPalFee;
    default:
      return undefined;
  }
}

/** In cents. A payment costs their sum, besides what is paid. Nothing while the method or the fees aren't known. */
export function getSelectedFees(method: Method | undefined, fees: FeeSet | undefined, expressPay: boolean) {
  const { regular, express } = (method && fees && getFee(method, fees)) ?? {};
  return {
    selectedRegularFee: regular?.amount ?? 0,
    selectedExpressFee: (expressPay && express?.amount) || 0,
  };
}

/** Express costs extra; where it doesn't, there is nothing to choose. */
export const getOfferExpressPay = (method: Method, fees: FeeSet): boolean =>
  method.__typename === 'FlexPay' || !!getFee(method, fees)?.express?.amount;
