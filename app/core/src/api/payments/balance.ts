import { paymentStatus } from '../configuration';
import type { Id } from '../types';
import {
  BalanceDetail,
  CashPayConfig,
  CompanyMemo,
  FeeSet,
  PaymentStatus,
  PmSettings,
} from '../types/paymentData';
import {
  type CreateOneTimePaymentRequestInput,
  type GetPayPalPaymentMethodInput,
  type InitiatePayPalPaymentInput,
  OneTimePaymentResult,
  type PaymentFieldInput,
  PayPalMethodDetail,
  PayPalOrder,
} from '../types/paymentInputs';
import { ask, askAt, askForList } from './ask';
import { fees, field, money } from './selections';

/** What the resident owes, and one-time payments. */
export const balance = {
  getPaymentStatus: () => askAt(PaymentStatus, paymentStatus``),

  getBalanceDetail: () =>
    ask(
      BalanceDetail,
      `query GetBalanceDetail { getBalanceDetail {
        paymentFields { ${field} } lineItems { label ${money('money')} } optionalPaymentFields { ${field} } } }`,
    ),

  getFees: (paymentFields: PaymentFieldInput[]) =>
    ask(
      FeeSet,
      `query GetFees($paymentFields: [PaymentFieldInput!]!) { getFees(paymentFields: $paymentFields) {
        ${fees('achFee', 'creditCardFee', 'debitCardFee', 'payPalFee')} } }`,
      { paymentFields },
    ),

  createOneTimePayment: (input: CreateOneTimePaymentRequestInput) =>
    ask(
      OneTimePaymentResult,
      `mutation CreateOneTimePayment($input: CreateOneTimePaymentRequestInput!) { createOneTimePayment(input: $input) {
        transId transactionDate ${money('unitAmount', 'feeAmount', 'totalAmount')} } }`,
      { input },
    ),

  /** The resident approves the payment on PayPal's own page, at `approvalLink`. */
  initiatePayPalPayment: (input: InitiatePayPalPaymentInput) =>
    ask(
      PayPalOrder,
      `mutation InitiatePayPalPayment($input: InitiatePayPalPaymentInput!) { initiatePayPalPayment(input: $input) {
        payPalOrderId approvalLink } }`,
      { input },
    ),
  getPayPalPaymentMethod: (input: GetPayPalPaymentMethodInput) =>
    ask(
      PayPalMethodDetail,
      `mutation GetPayPalPaymentMethod($input: GetPayPalPaymentMethodInput!) { getPayPalPaymentMethod(input: $input) {
        paymentMethodId payPalEmail } }`,
      { input },
    ),

  getCompanyMemos: (companyUUID: Id) =>
    askForList(
      CompanyMemo,
      'query GetCompanyMemos($companyUUID: ID!) { getCompanyMemos(id: $companyUUID) { type message } }',
      { companyUUID },
    ),
  getPmSettings: () =>
    ask(PmSettings, `query { getPmSettings { ${money('residentNsfFee')} paymentNotesEnabled } }`),
  getCashPayConfig: () =>
    ask(CashPayConfig, 'query { getCashPayConfig { enabled allowCashPay accountNumber allowOverPay } }'),
};
