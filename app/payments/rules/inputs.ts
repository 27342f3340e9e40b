import type { PaymentMethod, PaymentMethodCode } from '@core/api/types';

export const paymentMethodTypesEnum = {
  CreditCard: 'CC',
  BankAccount: 'ACH',
  DebitCard: 'DB',
  PayPal: 'PAYPAL',
  FlexPay: '',
} as const satisfies Record<PaymentMethod['__typename'], PaymentMethodCode | ''>;

/** The service's names for a method: its ids are digits and are sent as numbers. */
export const extractMethodTypeAndId = ({ __typename, id }: PaymentMethod) => ({
  paymentType: paymentMethodTypesEnum[__typename],
  paymentMethodId: Number(id),
});
