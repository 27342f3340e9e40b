import type { Id } from './common';

// What the payments service tells of the resident's payments.

/** Whole cents: "USD" and 1050 are $10.50. */
export type Money = { currency: string; amount: number };
/** One charge: a locked one has to be paid as it is. */
export type PaymentField = {
  key: string;
  label?: string;
  money?: Money;
  locked?: boolean;
  updatedDate?: string;
};
export type LineItem = { label?: string; money?: Money };
export type BalanceDetail = {
  paymentFields?: PaymentField[];
  lineItems?: LineItem[];
  optionalPaymentFields?: PaymentField[];
};

/** What a payment costs besides, by the kind of method. `express` comes on top of `regular`. */
export type Fee = { regular?: Money; express?: Money };
/** Only one-time payments can be made by PayPal. */
export type FeeSet = { achFee?: Fee; creditCardFee?: Fee; debitCardFee?: Fee; payPalFee?: Fee };

export type BankAccount = {
  __typename: 'BankAccount';
  id: Id;
  accountHolderName?: string;
  bankName?: string;
  type?: string;
  routingNumber?: string;
  lastFour?: string;
  currencyCode?: string;
  isPlaidBankAccount?: boolean;
  isTan?: boolean;
};
export type PaymentCard = {
  __typename: 'CreditCard' | 'DebitCard';
  id: Id;
  cardHolderName?: string;
  network?: string;
  expirationMonth?: number | string;
  expirationYear?: number | string;
  lastFour?: string;
};
export type PayPalMethod = { __typename: 'PayPal'; id: Id; email?: string };
export type FlexPayMethod = { __typename: 'FlexPay'; id: Id };
/** The service keeps accounts and cards. The others are chosen anew for each payment. */
export type PaymentMethod = BankAccount | PaymentCard | PayPalMethod | FlexPayMethod;
export type PaymentMethodType = PaymentMethod['__typename'];
export type PaymentOptionFlags = { cardNetworks?: string[] } & Partial<
  Record<
    | 'ach'
    | 'cc'
    | 'debit'
    | 'paypal'
    | 'captureCheck'
    | 'plaid'
    | 'plaidBalanceChecks'
    | 'achPlaidOnly'
    | 'flexPay',
    boolean
  >
>;
/** A login at a bank that the resident has linked, for one of its accounts. */
export type PlaidItem = {
  itemId: string;
  /** The saved bank account that it stands behind. */
  tolvaAccountId?: Id;
  institutionId?: string;
  bankName?: string;
  accountMask?: string;
  accountName?: string;
  reauthRequired?: boolean;
};

export type AutopayType = 'Fixed' | 'Variable';
type Autopay = {
  id: Id;
  type?: string;
  paymentMethod?: string;
  paymentMethodId?: Id;
  paymentType?: string;
  feeAmount?: Money;
  createdOn?: string;
  startDate?: string;
  endDate?: string;
  debitDay?: number;
  frequency?: string;
  skipped?: boolean;
  isExpressPay?: boolean;
  nextDebitDate?: string;
};
export type VariableAutopay = Autopay & { maxLimit?: Money };
export type FixedAutopay = Autopay & {
  paymentFields?: PaymentField[];
  unitAmount?: Money;
  totalAmount?: Money;
};
export type Autopays = { fixedAutopays?: FixedAutopay[]; variableAutopays?: VariableAutopay[] };
type AutopaySettings = { enabled?: boolean; startDay?: number; endDay?: number };
export type AutopayConfig = {
  allowIndefinite?: boolean;
  allowEdit?: boolean;
  allowCancel?: boolean;
  allowSkip?: boolean;
  variableSettings?: AutopaySettings & { allowMaxLimit?: boolean };
  fixedSettings?: AutopaySettings;
};
export type NextAutoPay = { skipped?: boolean; nextDebitDay?: string };
export type AutopayFlow = 'VAP' | 'FAP' | 'VAP_AND_FAP' | 'NO_AUTOPAY';

export type PaymentTransaction = {
  transId: Id;
  transactionDate?: string;
  unitAmount?: Money;
  feeAmount?: Money;
  totalAmount?: Money;
  status?: string;
  voidable?: boolean;
  isAutopay?: boolean;
  paymentType?: string;
  paymentMethodName?: string;
  paymentFields?: PaymentField[];
  propertyName?: string;
  companyName?: string;
  adjustmentDetails?: { reason?: string; reasonSummary?: string }[];
  notes?: string;
  isExpressPay?: boolean;
  expressPayFee?: Money;
};
export type TransactionEdge = { cursor: string; node: PaymentTransaction };
export type TransactionPage = {
  edges?: TransactionEdge[];
  pageInfo?: { hasPreviousPage?: boolean; hasNextPage?: boolean };
};
export type ResidentStatement = { dueDate?: string; amountDue?: Money; statementUrl?: string };

/** How the account stands. */
export type PaymentState = 'BLOCKED' | 'LOCKED_ZERO' | 'UNLOCKED_ZERO' | 'HAS_BALANCE' | 'PROCESSING';
export type PaymentStatus = { state?: PaymentState };

export type CreditReportingConfig = {
  eligible?: boolean;
  optedIn?: boolean;
  levelCreditEligible?: boolean;
  levelCreditOptInState?: 'active' | 'inactive';
  defaultEmail?: string;
  lookBackEligible?: boolean;
  purchaseDetails?: {
    purchaseDate?: string;
    purchaseAmount?: Money;
    purchaseRecipient?: string;
    purchaseCCPayment?: string;
    purchaseCCName?: string;
  };
  creditReportingDetails?: {
    firstName?: string;
    lastName?: string;
    email?: string;
    phoneNumber?: string;
    address?: {
      address?: string;
      address2?: string;
      city?: string;
      state?: string;
      postalCode?: string;
      country?: string;
    };
    leaseMonthToMonth?: boolean;
    leaseEndDate?: string;
  };
};
/** One month that was reported: its date begins with "YYYY-MM". */
export type ReportedMonth = { updated_at: string };
export type LookBackMonth = { trans_date: string };

export type CompanyMemo = { type: string; message: string };
export type PmSettings = { residentNsfFee?: Money; paymentNotesEnabled?: boolean };
export type CashPayConfig = {
  enabled?: boolean;
  allowCashPay?: boolean;
  accountNumber?: string;
  allowOverPay?: boolean;
};
/** The resident's standing with Flexible Rent: "Enrolled", "Paused", "Ineligible" or another. */
export type BestEggStatus = { status?: string };
