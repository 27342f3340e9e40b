import { DateTime } from 'luxon';
import type {
  CreateOneTimePaymentRequestInput,
  InitiatePayPalPaymentInput,
  PaymentField,
  PaymentFieldInput,
} from '@core/api/types';
import { addressOf } from '../addresses';
import type { UserCall } from '../http/routes';
import { feeOf, nameOf, type PaymentAccount, sumOf, usd } from '../state/paymentAccounts';
import { accountOf, hasId, refuse } from './accountOf';
import type { Operations } from './graphql';

const schema = /* GraphQL */ `
  type Money {
    currency: String
    amount: Int
  }
  input MoneyInput {
    currency: String
    amount: Int
  }
  type PaymentField {
    key: String
    label: String
    money: Money
    locked: Boolean
    updatedDate: String
  }
  input PaymentFieldInput {
    key: String
    money: MoneyInput
  }
  type LineItem {
    label: String
    money: Money
  }
  type BalanceDetail {
    paymentFields: [PaymentField]
    lineItems: [LineItem]
    optionalPaymentFields: [PaymentField]
  }
  type Fee {
    regular: Money
    express: Money
  }
  type FeeSet {
    achFee: Fee
    creditCardFee: Fee
    debitCardFee: Fee
    payPalFee: Fee
  }

  input OneTimePaymentPost {
    paymentFields: [PaymentFieldInput]
    feeAmount: MoneyInput
    unitAmount: MoneyInput
    totalAmount: MoneyInput
    paymentType: String
    paymentMethodId: Int
    isExpressPay: Boolean
    notes: String
  }
  input CreateOneTimePaymentRequestInput {
    post: OneTimePaymentPost
  }
  type OneTimePaymentResult {
    transId: ID
    transactionDate: String
    unitAmount: Money
    feeAmount: Money
    totalAmount: Money
  }

  input InitiatePayPalPaymentInput {
    paymentFields: [PaymentFieldInput]
    feeAmount: MoneyInput
    unitAmount: MoneyInput
    totalAmount: MoneyInput
    isExpressPay: Boolean
    returnUrl: String
    cancelUrl: String
  }
  type PayPalOrder {
    payPalOrderId: String
    approvalLink: String
  }
  input GetPayPalPaymentMethodInput {
    orderId: String
  }
  type PayPalMethod {
    paymentMethodId: ID
    payPalEmail: String
  }

  type CompanyMemo {
    type: String
    message: String
  }
  type PmSettings {
    residentNsfFee: Money
    paymentNotesEnabled: Boolean
  }
  type CashPayConfig {
    enabled: Boolean
    allowCashPay: Boolean
    accountNumber: String
    allowOverPay: Boolean
  }

  extend type Query {
    getBalanceDetail: BalanceDetail
    getFees(paymentFields: [PaymentFieldInput!]!): FeeSet
    getCompanyMemos(id: ID!): [CompanyMemo]
    getPmSettings: PmSettings
    getCashPayConfig: CashPayConfig
  }
  extend type Mutation {
    createOneTimePayment(input: CreateOneTimePaymentRequestInput!): OneTimePaymentResult
    initiatePayPalPayment(input: InitiatePayPalPaymentInput!): PayPalOrder
    getPayPalPaymentMethod(input: GetPayPalPaymentMethodInput!): PayPalMethod
  }
`;

function fee(kind: string, amount: number) {
  const { regular, express } = feeOf(kind, amount);
  return { regular: usd(regular), express: usd(express) };
}

/** The fees of a payment of this amount by each kind of method. */
export const feesOf = (amount: number) => ({
  achFee: fee('BankAccount', amount),
  creditCardFee: fee('CreditCard', amount),
  debitCardFee: fee('DebitCard', amount),
  payPalFee: fee('PayPal', amount),
});

/** The charges of a payment, with the service's details about them. */
export function chargesOf({ balance }: PaymentAccount, inputs: PaymentFieldInput[]): PaymentField[] {
  const known = [...balance.paymentFields, ...balance.optionalPaymentFields];
  return inputs.map(({ key, money }) => ({ ...known.find((field) => field.key === key), key, money }));
}

function payerName(
  call: UserCall,
  { paymentType, paymentMethodId }: CreateOneTimePaymentRequestInput['post'],
) {
  if (paymentType === 'PAYPAL')
    return call.world.state.paypal_orders[paymentMethodId]
      ? 'PayPal'
      : refuse('This PayPal order is unknown.');
  const method = accountOf(call).methods.find(hasId(paymentMethodId));
  return method ? nameOf(method) : refuse('This payment method is unknown.');
}

export const balanceOperations: Operations = {
  schema,
  resolvers: {
    getBalanceDetail: (_input: object, call) => accountOf(call).balance,
    getFees: ({ paymentFields }: { paymentFields: PaymentFieldInput[] }) => feesOf(sumOf(paymentFields)),

    /** The balance stays until the property has entered the payment. */
    createOneTimePayment({ input: { post } }: { input: CreateOneTimePaymentRequestInput }, call) {
      const account = accountOf(call);
      const { paymentFields, feeAmount, unitAmount, totalAmount, paymentType, isExpressPay, notes } = post;
      const isSum =
        unitAmount.amount === sumOf(paymentFields) &&
        totalAmount.amount === unitAmount.amount + feeAmount.amount;
      if (!isSum || unitAmount.amount <= 0) refuse('The amounts of this payment do not add up.');
      const result = {
        transId: `${call.user.id}${String(account.transactions.length + 1).padStart(4, '0')}`,
        transactionDate: DateTime.utc().toISO(),
        unitAmount,
        feeAmount,
        totalAmount,
      };
      account.transactions.unshift({
        ...result,
        voidable: true,
        status: 'Processing',
        isAutopay: false,
        paymentType,
        paymentMethodName: payerName(call, post),
        paymentFields: chargesOf(account, paymentFields),
        propertyName: account.transactions[0]?.propertyName,
        companyName: account.transactions[0]?.companyName,
        notes,
        isExpressPay,
      });
      account.status = 'PROCESSING';
      return result;
    },

    initiatePayPalPayment({ input }: { input: InitiatePayPalPaymentInput }, { world: { state } }) {
      const id = 9001 + Object.keys(state.paypal_orders).length;
      const { returnUrl, cancelUrl, totalAmount } = input;
      state.paypal_orders[id] = { returnUrl, cancelUrl, totalAmount };
      return { payPalOrderId: `ORDER-${id}`, approvalLink: addressOf('pages', `/paypal-checkout/${id}`) };
    },
    getPayPalPaymentMethod({ input }: { input: { orderId: string } }, { user, world: { state } }) {
      const id = input.orderId.replace('ORDER-', '');
      if (!state.paypal_orders[id]) refuse('This PayPal order is unknown.');
      return { paymentMethodId: id, payPalEmail: user.email };
    },

    getCompanyMemos: (_input: object, call) => accountOf(call).company_memos,
    getPmSettings: (_input: object, call) => accountOf(call).pm_settings,
    getCashPayConfig: (_input: object, call) => accountOf(call).cash_pay,
  },
};
