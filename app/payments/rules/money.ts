import type { Fee, FeeSet, Money, PaymentField, PaymentFieldInput, PaymentMethodType } from '@core/api/types';
import { money } from '@core/utils/money';

// Amounts are whole cents everywhere. They are formatted only for display.

export const usd = (amount: number): Money => ({ currency: 'USD', amount });

/** "$1,234.50". Empty without an amount. */
export const displayMoney = (amount: Partial<Money> = {}): string =>
  amount.amount === undefined ? '' : money.displayCentsAsDollars(amount.amount);

/** The sum of the charges, in cents. */
export const getUnitAmount = (fields: readonly { money?: Money }[]): number =>
  fields.reduce((sum, field) => sum + (field.money?.amount ?? 0), 0);

/** The charges as the service's fee queries take them. */
export const constructPaymentFieldsFee = (fields: readonly PaymentField[]): PaymentFieldInput[] =>
  fields.map((field) => ({ key: field.key, money: field.money }));

/** Only the kind matters, so fees can be shown before a method is saved. */
type Method = { __typename: PaymentMethodType };

/** Absent for kinds without a fee: autopays don't accept PayPal, and Flexible Rent is paid to the partner. */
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

/** The regular and the express fee, in cents. The payment's fee is their sum. Zero until method and fees are known. */
export function getSelectedFees(method: Method | undefined, fees: FeeSet | undefined, expressPay: boolean) {
  const { regular, express } = (method && fees && getFee(method, fees)) ?? {};
  return {
    selectedRegularFee: regular?.amount ?? 0,
    selectedExpressFee: (expressPay && express?.amount) || 0,
  };
}

/** Express processing is offered where it has a fee, and always for Flexible Rent. */
export const getOfferExpressPay = (method: Method, fees: FeeSet): boolean =>
  method.__typename === 'FlexPay' || !!getFee(method, fees)?.express?.amount;
