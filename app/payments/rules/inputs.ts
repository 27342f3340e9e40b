import type {
  AutopaySchedule,
  CreateFixedAutopayInput,
  CreateOneTimePaymentRequestInput,
  CreateVariableAutopayInput,
  FeeSet,
  InitiatePayPalPaymentInput,
  PaymentField,
  PaymentFieldInput,
  PaymentMethod,
  PaymentMethodCode,
  PaymentMethodType,
} from '@core/api/types';
import { payPalRedirectUrls } from '@/vocabulary/appConstants';
import { getSelectedFees, getUnitAmount, usd } from './money';

// The inputs of all mutations that move money. Their amounts are calculated here, from the charges and the fees that
// the service named for them.

const codes: Record<PaymentMethodType, PaymentMethodCode | ''> = {
  CreditCard: 'CC',
  BankAccount: 'ACH',
  DebitCard: 'DB',
  PayPal: 'PAYPAL',
  FlexPay: '',
};

/** How the service identifies a method. Ids consist of digits and are sent as numbers. */
export const extractMethodTypeAndId = ({ __typename, id }: PaymentMethod) => ({
  paymentType: codes[__typename],
  paymentMethodId: Number(id),
});

/** Whether the service knows the method. */
export function getIsKnown(method: PaymentMethod): boolean {
  const { paymentType, paymentMethodId } = extractMethodTypeAndId(method);
  return paymentType !== '' && Number.isSafeInteger(paymentMethodId) && paymentMethodId > 0;
}

/** The method is known, and there is something to pay. */
export const getCanPay = (method: PaymentMethod, paymentFields: readonly PaymentField[]): boolean =>
  getIsKnown(method) && getUnitAmount(paymentFields) > 0;

const generatePaymentFieldsInput = (fields: readonly PaymentField[]): PaymentFieldInput[] =>
  fields.map(({ key = '', money }) => ({ key, money: usd(money?.amount ?? 0) }));

/** `fees` are those that the service named for exactly these charges. */
type Payment = {
  paymentFields: readonly PaymentField[];
  method: PaymentMethod;
  fees: FeeSet;
  expressPay: boolean;
};

function getAmounts({ paymentFields, method, fees, expressPay }: Payment) {
  const { selectedRegularFee, selectedExpressFee } = getSelectedFees(method, fees, expressPay);
  const fee = selectedRegularFee + selectedExpressFee;
  const unitAmount = getUnitAmount(paymentFields);
  return { feeAmount: usd(fee), unitAmount: usd(unitAmount), totalAmount: usd(unitAmount + fee) };
}

/** Ignores `expressPay` for methods without an express fee: it was chosen for another method. */
const isExpress = ({ method, fees, expressPay }: Payment) =>
  getSelectedFees(method, fees, expressPay).selectedExpressFee > 0;

export const generateCreateOTPInput = (
  payment: Payment & { notes: string },
): CreateOneTimePaymentRequestInput => ({
  post: {
    paymentFields: generatePaymentFieldsInput(payment.paymentFields),
    ...getAmounts(payment),
    ...extractMethodTypeAndId(payment.method),
    isExpressPay: isExpress(payment),
    notes: payment.notes,
  },
});

/** PayPal's page ends at one of the two addresses. */
export function generatePayPalPaymentInput(payment: Omit<Payment, 'method'>): InitiatePayPalPaymentInput {
  const byPayPal: Payment = { ...payment, method: { __typename: 'PayPal', id: '' } };
  return {
    paymentFields: generatePaymentFieldsInput(payment.paymentFields),
    ...getAmounts(byPayPal),
    isExpressPay: isExpress(byPayPal),
    returnUrl: payPalRedirectUrls.RETURN,
    cancelUrl: payPalRedirectUrls.CANCEL,
  };
}

export type Frequency = 'monthly' | 'quarterly' | 'biannually' | 'annually';
/** Calendar days, "2024-03-05". Without `lastDay` the autopay runs indefinitely. */
export type Schedule = { frequency: Frequency; firstDay: string; lastDay?: string };

/** The service expects midnight at this offset, whatever the phone's time zone. */
const atMidnight = (day: string) => `${day}T00:00:00.000-08:00`;

export const generateSchedule = ({ frequency, firstDay, lastDay }: Schedule): AutopaySchedule => ({
  frequency: frequency.toUpperCase(),
  startDate: atMidnight(firstDay),
  endDate: lastDay ? atMidnight(lastDay) : null,
});

/** For an autopay of a fixed amount. */
export const generateCreateFAPInput = (
  payment: Payment & { schedule: AutopaySchedule },
): CreateFixedAutopayInput => ({
  paymentFields: generatePaymentFieldsInput(payment.paymentFields),
  ...getAmounts(payment),
  ...extractMethodTypeAndId(payment.method),
  schedule: payment.schedule,
  isExpressPay: payment.expressPay,
});

/** For an autopay of the full balance, up to `maxAmount` (in cents) if there is one. */
export function generateCreateVAPInput({
  maxAmount,
  schedule,
  ...payment
}: Omit<Payment, 'paymentFields'> & {
  maxAmount?: number;
  schedule: AutopaySchedule;
}): CreateVariableAutopayInput {
  return {
    feeAmount: getAmounts({ ...payment, paymentFields: [] }).feeAmount,
    ...extractMethodTypeAndId(payment.method),
    schedule,
    isExpressPay: payment.expressPay,
    ...(maxAmount !== undefined && { maxLimit: usd(maxAmount) }),
  };
}
