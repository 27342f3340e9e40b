import type { FeeSet, PaymentMethod, PaymentMethodType, PaymentOptionFlags } from '@core/api/types';
import {
  type PaymentMethodScenario,
  paymentMethodScenarios,
  paymentMethodTypes,
} from '@/vocabulary/appConstants';
import { displayMoney, getFee } from './money';

/** "Harbor Bank 4821" */
export function getMethodTitle(method: PaymentMethod): string {
  switch (method.__typename) {
    case 'BankAccount':
      return [method.bankName, method.lastFour].filter(Boolean).join(' ');
    case 'CreditCard':
    case 'DebitCard':
      return [method.network, method.lastFour].filter(Boolean).join(' ');
    default:
      return method.__typename;
  }
}

/** The switches by which a property accepts each kind. */
const switches = {
  BankAccount: 'ach',
  CreditCard: 'cc',
  DebitCard: 'debit',
  PayPal: 'paypal',
  FlexPay: 'flexPay',
} as const satisfies Record<PaymentMethodType, keyof PaymentOptionFlags>;

export const getIsAccepted = (type: PaymentMethodType, options: PaymentOptionFlags): boolean =>
  !!options[switches[type]];

export const displayFee = (type: PaymentMethodType, fees: FeeSet): string =>
  displayMoney(getFee({ __typename: type }, fees)?.regular);

const kinds = [
  { type: paymentMethodTypes.BANK, title: 'Bank Account' },
  { type: paymentMethodTypes.CREDIT, title: 'Credit Card' },
  { type: paymentMethodTypes.DEBIT, title: 'Debit Card' },
  { type: paymentMethodTypes.PAYPAL, title: 'PayPal' },
] as const;

/** The kinds of methods that the property accepts, with their fees. */
export const getPaymentOptions = (options: PaymentOptionFlags, fees: FeeSet) =>
  kinds
    .filter(({ type }) => getIsAccepted(type, options))
    .map((kind) => ({ ...kind, fee: displayFee(kind.type, fees) }));

/** Saved methods with their fees. */
export const getPaymentMethods = (methods: readonly PaymentMethod[], fees: FeeSet) =>
  methods.map((method) => ({
    method,
    title: getMethodTitle(method),
    fee: displayFee(method.__typename, fees),
  }));

/** The saved accounts and cards that the property accepts. PayPal methods aren't reused. */
export const getEnabledPaymentMethods = (methods: readonly PaymentMethod[], options: PaymentOptionFlags) =>
  methods.filter(({ __typename: type }) => type !== 'PayPal' && getIsAccepted(type, options));

export const sortDebitCardsFirst = (methods: readonly PaymentMethod[]): PaymentMethod[] => {
  const isDebit = ({ __typename }: PaymentMethod) => __typename === paymentMethodTypes.DEBIT;
  return [...methods.filter(isDebit), ...methods.filter((method) => !isDebit(method))];
};

/** Decides what the method page suggests. The first method is the one that was used last. */
export function getUserScenario(methods: readonly PaymentMethod[]): PaymentMethodScenario | undefined {
  const has = (type: PaymentMethodType) => methods.some(({ __typename }) => __typename === type);
  const { NO_PAYMENT_METHOD, CREDIT_ONLY, BANK_LAST_USED_WITH_DEBIT, DEBIT_ONLY, BANK_ONLY } =
    paymentMethodScenarios;
  if (methods.length === 0) return NO_PAYMENT_METHOD;
  if (has('CreditCard')) return CREDIT_ONLY;
  if (has('DebitCard'))
    return methods[0]?.__typename === 'BankAccount' ? BANK_LAST_USED_WITH_DEBIT : DEBIT_ONLY;
  return has('BankAccount') ? BANK_ONLY : undefined;
}
