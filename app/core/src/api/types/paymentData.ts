import type { Id } from './common';

// What the payments service tells of the resident's payments.

export type Money = { currency: string; amount: number };
/** One charge: a locked one has to be paid as it is. */
export type PaymentField = {
  key: string;
  label?: string;
  money?: Money | null;
  locked?: boolean;
  updatedDate?: string | null;
};
export type BalanceDetail = {
  paymentFields?: PaymentField[];
  lineItems?: { label: string; money: Money }[];
  optionalPaymentFields?: PaymentField[];
};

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
  expirationMonth?: string;
  expirationYear?: string;
  lastFour?: string;
};
export type PaymentMethod = BankAccount | PaymentCard;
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
export type PlaidItem = {
  itemId: string;
  tolvaAccountId?: string;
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
  endDate?: string | null;
  debitDay?: number;
  frequency?: string;
  skipped?: boolean;
  isExpressPay?: boolean;
  nextDebitDate?: string;
};
export type VariableAutopay = Autopay & { maxLimit?: Money | null };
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
  adjustmentDetails?: { reason?: string; reasonSummary?: string }[] | null;
  notes?: string | null;
  isExpressPay?: boolean;
  expressPayFee?: Money | null;
};
export type TransactionEdge = { cursor: string; node: PaymentTransaction };
export type ResidentStatement = { dueDate?: string; amountDue?: Money; statementUrl?: string };

export type PaymentState = 'BLOCKED' | 'LOCKED_ZERO' | 'UNLOCKED_ZERO' | 'HAS_BALANCE' | 'PROCESSING';
export type PaymentStatus = { state?: PaymentState };

export type CreditReportingConfig = {
  eligible?: boolean;
  optedIn?: boolean | null;
  levelCreditEligible?: boolean;
  levelCreditOptInState?: 'active' | 'inactive' | null;
  defaultEmail?: string;
  lookBackEligible?: boolean;
  purchaseDetails?: {
    purchaseDate?: string;
    purchaseAmount?: Money;
    purchaseRecipient?: string;
    purchaseCCPayment?: string;
    purchaseCCName?: string;
  } | null;
  creditReportingDetails?: {
    firstName?: string;
    lastName?: string;
    email?: string;
    phoneNumber?: string;
    address?: {
      address?: string;
      address2?: string | null;
      city?: string;
      state?: string;
      postalCode?: string;
      country?: string;
    };
    leaseMonthToMonth?: boolean;
    leaseEndDate?: string | null;
  } | null;
};
/** One month that was reported: its date begins with "YYYY-MM". */
export type ReportedMonth = { updated_at: string };
export type LookBackMonth = { trans_date: string };

export type CompanyMemo = { type: string; message: string };
export type PmSettings = { residentNsfFee?: Money | null; paymentNotesEnabled?: boolean };
export type CashPayConfig = {
  enabled?: boolean;
  allowCashPay?: boolean;
  accountNumber?: string;
  allowOverPay?: boolean;
};
/** The resident's standing with Flexible Rent: "Enrolled", "Paused", "Ineligible" or another. */
export type BestEggStatus = { status?: string };
