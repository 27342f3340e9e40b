import type { FeeSet, PaymentMethod, PaymentMethodType, PaymentOptionFlags } from '@core/api/types';
import { firebase } from '@core/services/firebase';
import { tracker } from '@core/services/tracker';
import { displayFee, getIsAccepted } from '../../../rules/methods';

export const flowTypes = { OTP: 'OTP', AUTOPAY: 'AUTOPAY' } as const;
export type Flow = keyof typeof flowTypes;

/** Kinds of methods that the wizards offer. */
export type OfferedKind = Exclude<PaymentMethodType, 'FlexPay'>;

/** The advantages of each kind, in display order. */
const kinds = [
  {
    type: 'DebitCard',
    title: 'Debit Card',
    texts: ['Reduce late and returned payment fees', 'Get peace of mind with consumer protections'],
  },
  {
    type: 'BankAccount',
    title: 'Bank Acct',
    texts: ['Enjoy lower per transaction fees', 'Avoid finance charges'],
  },
  {
    type: 'CreditCard',
    title: 'Credit Card',
    texts: ['Avoid return and overdraft charges', 'Earn miles or points'],
  },
  {
    type: 'FlexPay',
    title: 'Flexible Rent',
    texts: ['Flexibility to pay when you get paid', 'Smaller, more affordable payments'],
  },
  {
    type: 'PayPal',
    title: 'PayPal',
    texts: ['Avoid payment method setup', 'Enjoy the PayPal features you love'],
  },
] as const satisfies { type: PaymentMethodType; title: string; texts: string[] }[];

export const getPaymentOptionsData = (accepted: PaymentOptionFlags, fees: FeeSet) =>
  kinds
    .filter(({ type }) => getIsAccepted(type, accepted))
    .map((kind) => ({ ...kind, fee: displayFee(kind.type, fees) }));

/** "Debit Card 4242" */
export function formatMethod(method: PaymentMethod, fees: FeeSet) {
  const name = kinds.find(({ type }) => type === method.__typename)?.title ?? '';
  const lastFour = 'lastFour' in method ? method.lastFour : undefined;
  return { title: [name, lastFour].filter(Boolean).join(' '), fee: displayFee(method.__typename, fees) };
}

const addEvents = {
  BankAccount: 'ADD_BANK_ACCOUNT_CLICKED',
  CreditCard: 'ADD_CREDIT_CARD_CLICKED',
  DebitCard: 'ADD_DEBIT_CARD_CLICKED',
  PayPal: 'ADD_PAYPAL_CLICKED',
} as const satisfies Record<OfferedKind, string>;

/** Tracks that the resident adds a new method. Autopays don't accept PayPal. */
export function logAction(kind: OfferedKind, flow: Flow): void {
  if (flow === flowTypes.OTP) tracker.logEvent(`OTP_${addEvents[kind]}`);
  else if (kind !== 'PayPal') firebase.logEvent(`AUTOPAY_${addEvents[kind]}`);
}
