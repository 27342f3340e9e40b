import type { PaymentField, PaymentMethod } from '@core/api/types';
import { string } from '@core/utils/string';
import { displayMoney } from './money';

// The rows of reviews and receipts.

export type DetailRow = { name: string; value: string };

const row = (name: string, value: string | number | undefined): DetailRow => ({
  name,
  value: String(value ?? ''),
});

/** The charges. The fee's row is `getFeeRow`. */
export const getPaymentAmountData = (fields: readonly PaymentField[]): DetailRow[] =>
  fields.map(({ label, money }) => row(label ?? '', displayMoney(money)));

/** For payments from the history the service provides only a text. */
export function getPaymentAccountData(method: PaymentMethod | string): DetailRow[] {
  if (typeof method === 'string') return [row('Payment Method', method)];
  switch (method.__typename) {
    case 'BankAccount':
      return [
        row('Bank Name', method.bankName),
        row('Account Number', method.lastFour),
        row('Routing Number', method.routingNumber),
        row('Name on Account', method.accountHolderName),
      ];
    case 'CreditCard':
    case 'DebitCard': {
      const { expirationMonth, expirationYear } = method;
      return [
        row(method.__typename === 'CreditCard' ? 'Credit Card' : 'Debit Card', method.network),
        row('Account Number', method.lastFour),
        row('Expiration date', expirationMonth && `${expirationMonth}/${expirationYear}`),
      ];
    }
    case 'PayPal':
      return [row('PayPal', method.email)];
    default:
      return [];
  }
}

/** "Returned", and why. Blank for a new payment. */
export const getPaymentStatusData = ({ status = '', returnReason = '' } = {}): DetailRow =>
  row(string.capitalizeFirstLetter(status), string.capitalizeFirstLetter(returnReason));
