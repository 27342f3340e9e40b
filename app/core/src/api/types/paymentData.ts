import {
  anything,
  date,
  either,
  extend,
  flag,
  type Infer,
  listOf,
  number,
  oneOf,
  record,
  required,
  type Schema,
  text,
  textOf,
} from '../schema';
import { Id } from './common';

// What the payments service answers about the resident's payments.
/** Whole cents: "USD" and 1050 are $10.50. */
export const Money = record({ currency: required(text), amount: required(number) });
export type Money = Infer<typeof Money>;

const chargeWith = (money: Schema<Money>) =>
  record({ key: text, label: text, money, locked: flag, updatedDate: date });

/** One charge. The resident can't change the amount of a locked one. */
export const PaymentField = chargeWith(Money);
export type PaymentField = Infer<typeof PaymentField>;

export const LineItem = record({ label: text, money: Money });
export type LineItem = Infer<typeof LineItem>;

/**
 * A charge may have no amount. An amount that can't be read is an error: counted as zero, it would make the payment too
 * small.
 */
const DueMoney: Schema<Money> = (value) => {
  const given = record({ amount: anything })(value ?? {});
  const read = Money(value);
  if (!read && (!given || given.amount !== undefined)) throw new Error("A charge's amount can't be read");
  return read;
};

export const BalanceDetail = record({
  paymentFields: listOf(chargeWith(DueMoney)),
  lineItems: listOf(LineItem),
  optionalPaymentFields: listOf(chargeWith(DueMoney)),
});
export type BalanceDetail = Infer<typeof BalanceDetail>;

/** The fees for a payment by one kind of method. `express` is added to `regular`. */
export const Fee = record({ regular: Money, express: Money });
export type Fee = Infer<typeof Fee>;

/** Only one-time payments can be made by PayPal. */
export const FeeSet = record({ achFee: Fee, creditCardFee: Fee, debitCardFee: Fee, payPalFee: Fee });
export type FeeSet = Infer<typeof FeeSet>;

export const BankAccount = record({
  __typename: required(oneOf('BankAccount')),
  id: required(Id),
  accountHolderName: text,
  bankName: text,
  type: text,
  routingNumber: text,
  lastFour: text,
  currencyCode: text,
  isPlaidBankAccount: flag,
  isTan: flag,
});
export type BankAccount = Infer<typeof BankAccount>;

export const PaymentCard = record({
  __typename: required(oneOf('CreditCard', 'DebitCard')),
  id: required(Id),
  cardHolderName: text,
  network: text,
  expirationMonth: either(number, text),
  expirationYear: either(number, text),
  lastFour: text,
});
export type PaymentCard = Infer<typeof PaymentCard>;

export const PayPalMethod = record({ __typename: required(oneOf('PayPal')), id: required(Id), email: text });
export type PayPalMethod = Infer<typeof PayPalMethod>;

export const FlexPayMethod = record({ __typename: required(oneOf('FlexPay')), id: required(Id) });
export type FlexPayMethod = Infer<typeof FlexPayMethod>;

/** The service saves bank accounts and cards. The other methods are chosen anew for each payment. */
export const PaymentMethod = either(BankAccount, PaymentCard, PayPalMethod, FlexPayMethod);
export type PaymentMethod = Infer<typeof PaymentMethod>;

export type PaymentMethodType = PaymentMethod['__typename'];

export const PaymentOptionFlags = record({
  cardNetworks: listOf(text),
  ach: flag,
  cc: flag,
  debit: flag,
  paypal: flag,
  captureCheck: flag,
  plaid: flag,
  plaidBalanceChecks: flag,
  achPlaidOnly: flag,
  flexPay: flag,
});
export type PaymentOptionFlags = Infer<typeof PaymentOptionFlags>;

/** A login at a bank that the resident has linked, for one of its accounts. */
export const PlaidItem = record({
  itemId: required(text),
  /** The saved bank account that belongs to this link. */
  tolvaAccountId: Id,
  institutionId: text,
  bankName: text,
  accountMask: text,
  accountName: text,
  reauthRequired: flag,
});
export type PlaidItem = Infer<typeof PlaidItem>;

export type AutopayType = 'Fixed' | 'Variable';

const Autopay = record({
  id: required(Id),
  type: text,
  paymentMethod: text,
  paymentMethodId: Id,
  paymentType: text,
  feeAmount: Money,
  createdOn: date,
  startDate: date,
  endDate: date,
  debitDay: number,
  frequency: text,
  skipped: flag,
  isExpressPay: flag,
  nextDebitDate: date,
});
type Autopay = Infer<typeof Autopay>;

export const VariableAutopay = extend(Autopay, { maxLimit: Money });
export type VariableAutopay = Infer<typeof VariableAutopay>;

export const FixedAutopay = extend(Autopay, {
  paymentFields: listOf(PaymentField),
  unitAmount: Money,
  totalAmount: Money,
});
export type FixedAutopay = Infer<typeof FixedAutopay>;

export const Autopays = record({
  fixedAutopays: listOf(FixedAutopay),
  variableAutopays: listOf(VariableAutopay),
});
export type Autopays = Infer<typeof Autopays>;

const AutopaySettings = record({ enabled: flag, startDay: number, endDay: number });
type AutopaySettings = Infer<typeof AutopaySettings>;

export const AutopayConfig = record({
  allowIndefinite: flag,
  allowEdit: flag,
  allowCancel: flag,
  allowSkip: flag,
  variableSettings: extend(AutopaySettings, { allowMaxLimit: flag }),
  fixedSettings: AutopaySettings,
});
export type AutopayConfig = Infer<typeof AutopayConfig>;

export const NextAutoPay = record({ skipped: flag, nextDebitDay: date });
export type NextAutoPay = Infer<typeof NextAutoPay>;

export type AutopayFlow = 'VAP' | 'FAP' | 'VAP_AND_FAP' | 'NO_AUTOPAY';

export const PaymentTransaction = record({
  transId: required(Id),
  transactionDate: date,
  unitAmount: Money,
  feeAmount: Money,
  totalAmount: Money,
  status: text,
  voidable: flag,
  isAutopay: flag,
  paymentType: text,
  paymentMethodName: text,
  paymentFields: listOf(PaymentField),
  propertyName: text,
  companyName: text,
  adjustmentDetails: listOf(record({ reason: text, reasonSummary: text })),
  notes: text,
  isExpressPay: flag,
  expressPayFee: Money,
});
export type PaymentTransaction = Infer<typeof PaymentTransaction>;

export const TransactionEdge = record({ cursor: required(text), node: required(PaymentTransaction) });
export type TransactionEdge = Infer<typeof TransactionEdge>;

export const TransactionPage = record({
  edges: listOf(TransactionEdge),
  pageInfo: record({ hasPreviousPage: flag, hasNextPage: flag }),
});
export type TransactionPage = Infer<typeof TransactionPage>;

export const ResidentStatement = record({ dueDate: date, amountDue: Money, statementUrl: text });
export type ResidentStatement = Infer<typeof ResidentStatement>;

/** The state of the resident's account. */
export type PaymentState = 'BLOCKED' | 'LOCKED_ZERO' | 'UNLOCKED_ZERO' | 'HAS_BALANCE' | 'PROCESSING';

export const PaymentStatus = record({ state: textOf<PaymentState>() });
export type PaymentStatus = Infer<typeof PaymentStatus>;

export const CreditReportingConfig = record({
  eligible: flag,
  optedIn: flag,
  levelCreditEligible: flag,
  levelCreditOptInState: textOf<'active' | 'inactive'>(),
  defaultEmail: text,
  lookBackEligible: flag,
  purchaseDetails: record({
    purchaseDate: text,
    purchaseAmount: Money,
    purchaseRecipient: text,
    purchaseCCPayment: text,
    purchaseCCName: text,
  }),
  creditReportingDetails: record({
    firstName: text,
    lastName: text,
    email: text,
    phoneNumber: text,
    address: record({
      address: text,
      address2: text,
      city: text,
      state: text,
      postalCode: text,
      country: text,
    }),
    leaseMonthToMonth: flag,
    leaseEndDate: date,
  }),
});
export type CreditReportingConfig = Infer<typeof CreditReportingConfig>;

/** One month that was reported: its date begins with "YYYY-MM". */
export const ReportedMonth = record({ updated_at: required(text) });
export type ReportedMonth = Infer<typeof ReportedMonth>;

export const LookBackMonth = record({ trans_date: required(text) });
export type LookBackMonth = Infer<typeof LookBackMonth>;

export const CompanyMemo = record({ type: required(text), message: required(text) });
export type CompanyMemo = Infer<typeof CompanyMemo>;

export const PmSettings = record({ residentNsfFee: Money, paymentNotesEnabled: flag });
export type PmSettings = Infer<typeof PmSettings>;

export const CashPayConfig = record({
  enabled: flag,
  allowCashPay: flag,
  accountNumber: text,
  allowOverPay: flag,
});
export type CashPayConfig = Infer<typeof CashPayConfig>;

/** The resident's status at Flexible Rent: "Enrolled", "Paused", "Ineligible" or another. */
export const BestEggStatus = record({ status: text });
export type BestEggStatus = Infer<typeof BestEggStatus>;
