import type { FeeSet, PaymentField, PaymentMethod } from '@core/api/types';
import { BalanceDetail } from '@core/api/types/paymentData';
import {
  generateCreateFAPInput,
  generateCreateOTPInput,
  generateCreateVAPInput,
  generatePayPalPaymentInput,
  generateSchedule,
  getCanPay,
} from './inputs';
import { displayMoney, getOfferExpressPay, getSelectedFees, usd } from './money';

const fee = (regular: number, express: number) => ({ regular: usd(regular), express: usd(express) });
const fees: FeeSet = {
  achFee: fee(95, 0),
  creditCardFee: fee(250, 150),
  debitCardFee: { regular: usd(125) },
  payPalFee: fee(290, 0),
};
const bank: PaymentMethod = { __typename: 'BankAccount', id: '57' };
const credit: PaymentMethod = { __typename: 'CreditCard', id: 58 };
const payPal: PaymentMethod = { __typename: 'PayPal', id: '59' };
const paymentFields: PaymentField[] = [
  { key: 'rent', label: 'Rent', money: usd(700), locked: true },
  { key: 'pet', money: usd(200) },
];
const charges = [
  { key: 'rent', money: usd(700) },
  { key: 'pet', money: usd(200) },
];

test.each([
  ['a bank account', bank, 95, 0, false],
  ['a credit card', credit, 250, 150, true],
  ['a debit card without an express fee', { __typename: 'DebitCard', id: 1 } as const, 125, 0, false],
  ['PayPal', payPal, 290, 0, false],
  ['Flexible Rent', { __typename: 'FlexPay', id: '' } as const, 0, 0, true],
])('the fees of %s', (_case, method, regular, express, isOffered) => {
  expect(getSelectedFees(method, fees, true)).toEqual({
    selectedRegularFee: regular,
    selectedExpressFee: express,
  });
  expect(getSelectedFees(method, fees, false).selectedExpressFee).toBe(0);
  expect(getOfferExpressPay(method, fees)).toBe(isOffered);
});

test('autopays have no PayPal fee', () => {
  const { payPalFee, ...autopayFees } = fees;
  expect(getSelectedFees(payPal, autopayFees, true)).toEqual({
    selectedRegularFee: 0,
    selectedExpressFee: 0,
  });
  expect(getOfferExpressPay(payPal, autopayFees)).toBe(false);
});

test('a missing amount is formatted as an empty text', () => {
  const amounts = [undefined, { currency: 'USD' }, usd(0), usd(123456)];
  expect(amounts.map(displayMoney)).toEqual(['', '', '$0.00', '$1,234.56']);
});

test('totals are exact to the cent, and express processing counts only where it has a fee', () => {
  const payment = { paymentFields, fees, expressPay: true, notes: '' };
  expect(generateCreateOTPInput({ ...payment, method: bank }).post).toEqual({
    paymentFields: charges,
    feeAmount: usd(95),
    unitAmount: usd(900),
    totalAmount: usd(995),
    paymentType: 'ACH',
    paymentMethodId: 57,
    isExpressPay: false,
    notes: '',
  });
  expect(generateCreateOTPInput({ ...payment, method: credit }).post).toMatchObject({
    feeAmount: usd(400),
    totalAmount: usd(1300),
    paymentType: 'CC',
    isExpressPay: true,
  });
  expect(generatePayPalPaymentInput(payment)).toMatchObject({ feeAmount: usd(290), totalAmount: usd(1190) });
});

test('a charge without a key is owed too, and paid with an empty one', () => {
  const lateFee = { key: null, label: 'Late Fee', money: usd(2500) };
  const { paymentFields: owed = [] } = BalanceDetail({ paymentFields: [lateFee] }) ?? {};
  const payment = { paymentFields: owed, fees, expressPay: false, notes: '', method: bank };
  expect(generateCreateOTPInput(payment).post).toMatchObject({
    paymentFields: [{ key: '', money: usd(2500) }],
    unitAmount: usd(2500),
  });
});

test.each([
  ['a known method and a sum', bank, paymentFields, true],
  ['no charges', bank, [], false],
  ['charges of nothing', bank, [{ key: 'rent', money: usd(0) }], false],
  ['a method without a number', { ...bank, id: 'new' }, paymentFields, false],
  ['a method without an id', { ...bank, id: '' }, paymentFields, false],
  ['Flexible Rent', { __typename: 'FlexPay', id: 1 } as const, paymentFields, false],
])('%s can pay: %#', (_case, method, fields, canPay) => {
  expect(getCanPay(method, fields)).toBe(canPay);
});

test('an autopay has fixed charges, or the full balance up to a limit', () => {
  const schedule = generateSchedule({ frequency: 'monthly', firstDay: '2024-03-05' });
  expect(schedule).toEqual({
    frequency: 'MONTHLY',
    startDate: '2024-03-05T00:00:00.000-08:00',
    endDate: null,
  });
  const autopay = { method: credit, fees, expressPay: true, schedule };
  expect(generateCreateFAPInput({ ...autopay, paymentFields })).toEqual({
    paymentFields: charges,
    feeAmount: usd(400),
    unitAmount: usd(900),
    totalAmount: usd(1300),
    paymentType: 'CC',
    paymentMethodId: 58,
    schedule,
    isExpressPay: true,
  });
  const variable = {
    feeAmount: usd(400),
    paymentType: 'CC',
    paymentMethodId: 58,
    schedule,
    isExpressPay: true,
  };
  expect(generateCreateVAPInput(autopay)).toEqual(variable);
  expect(generateCreateVAPInput({ ...autopay, maxAmount: 900 })).toEqual({ ...variable, maxLimit: usd(900) });
});
