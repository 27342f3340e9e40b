import type { FeeSet, PaymentMethod, PaymentMethodType, PaymentOptionFlags } from '@core/api/types';
import { firebase } from '@core/services/firebase';
import { tracker } from '@core/services/tracker';
import { displayMoney, getFee } from '../../../rules/money';

export const flowTypes = { OTP: 'OTP', AUTOPAY: 'AUTOPAY' } as const;
export type Flow = keyof typeof flowTypes;

/** Kinds of methods that the wizards offer. */
export type OfferedKind = Exclude<PaymentMethodType, 'FlexPay'>;

/** The advantages of each kind, in display order. */
const options = [
  {
    flag: 'debit',
    type: 'DebitCard',
    title: 'Debit Card',
    texts: ['Reduce late and returned payment fees', 'Get peace of mind with consumer protections'],
  },
  {
    flag: 'ach',
    type: 'BankAccount',
    title: 'Bank Acct',
    texts: ['Enjoy lower per transaction fees', 'Avoid finance charges'],
  },
  {
    flag: 'cc',
    type: 'CreditCard',
    title: 'Credit Card',
    texts: ['Avoid return and overdraft charges', 'Earn miles or points'],
  },
  {
    flag: 'flexPay',
    type: 'FlexPay',
    title: 'Flexible Rent',
    texts: ['Flexibility to pay when you get paid', 'Smaller, more affordable payments'],
  },
  {
    flag: 'paypal',
    type: 'PayPal',
    title: 'PayPal',
    texts: ['Avoid payment method setup', 'Enjoy the PayPal features you love'],
  },
] as const satisfies { flag: string; type: PaymentMethodType; title: string; texts: string[] }[];

const displayFee = (type: PaymentMethodType, fees: FeeSet) =>
  displayMoney(getFee({ __typename: type }, fees)?.regular);

export const getPaymentOptionsData = (flags: PaymentOptionFlags, fees: FeeSet) =>
  options
    .filter(({ flag }) => flags[flag] === true)
    .map((option) => ({ ...option, fee: displayFee(option.type, fees) }));

/** "Debit Card 4242" */
export function formatMethod(method: PaymentMethod, fees: FeeSet) {
  const name = options.find(({ type }) => type === method.__typename)?.title ?? '';
  const lastFour = 'lastFour' in method ? method.lastFour : undefined;
  return { title: [name, lastFour].filter(Boolean).join(' '), fee: displayFee(method.__typename, fees) };
}

const addEvents = {
  BankAccount: 'ADD_BANK_ACCOUNT_CLICKED',
  CreditCard: 'ADD_CREDIT_CARD_CLICKED',
  DebitCard: 'ADD_DEBIT_CARD_CLICKED',
} as const;

/** Tracks that the resident adds a new method. */
export function logAction(kind: OfferedKind, flow: Flow): void {
  if (kind !== 'PayPal') {
    if (flow === flowTypes.OTP) tracker.logEvent(`OTP_${addEvents[kind]}`);
    else firebase.logEvent(`AUTOPAY_${addEvents[kind]}`);
  } else if (flow === flowTypes.OTP) tracker.logEvent('OTP_ADD_PAYPAL_CLICKED');
}
