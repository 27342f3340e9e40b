import { date, type Infer, record, text } from '../schema';
import { Id } from './common';
import { type AutopayType, Money } from './paymentData';

// Requests to the payments service, and its answers.

/** The service's codes for the kinds of payment methods. */
export type PaymentMethodCode = 'CC' | 'ACH' | 'DB' | 'PAYPAL';

export type PaymentFieldInput = { key?: string; money?: Money };

type Amounts = { feeAmount: Money; unitAmount: Money; totalAmount: Money };

/** The empty code stands for a method that the service doesn't know. */
type Payer = { paymentType: PaymentMethodCode | ''; paymentMethodId: number };

export type CreateOneTimePaymentRequestInput = {
  post: Amounts &
    Payer & {
      paymentFields: PaymentFieldInput[];
      isExpressPay: boolean;
      notes: string;
    };
};

export const OneTimePaymentResult = record({
  transId: Id,
  transactionDate: date,
  feeAmount: Money,
  unitAmount: Money,
  totalAmount: Money,
});
export type OneTimePaymentResult = Infer<typeof OneTimePaymentResult>;

export type VoidPaymentRequestInput = { id: Id | undefined; post: { transId: Id } };

export const VoidResult = record({ transId: Id, message: text });
export type VoidResult = Infer<typeof VoidResult>;

export const IdMessage = record({ id: Id, message: text });
export type IdMessage = Infer<typeof IdMessage>;

export type InitiatePayPalPaymentInput = Amounts & {
  paymentFields: PaymentFieldInput[];
  isExpressPay: boolean;
  returnUrl: string;
  cancelUrl: string;
};

export const PayPalOrder = record({ payPalOrderId: text, approvalLink: text });
export type PayPalOrder = Infer<typeof PayPalOrder>;

export type GetPayPalPaymentMethodInput = { orderId: string };

export const PayPalMethodDetail = record({ paymentMethodId: Id, payPalEmail: text });
export type PayPalMethodDetail = Infer<typeof PayPalMethodDetail>;

export type BankAccountInput = {
  accountHolderName: string;
  bankName: string;
  type: string;
  routingNumber: string;
  accountNumber: string;
  currencyCode: string;
  isCheckCapture: boolean;
  checkImage: string;
};

export type PaymentCardInput = {
  firstName: string;
  lastName: string;
  address: string;
  city: string;
  state: string;
  postalCode: string;
  country: string;
  expirationMonth: string;
  expirationYear: string;
  cardNumber: string;
  verificationCode: string;
  isDebitCard: boolean;
};

export type DeletePaymentMethodRequestInput = { post: Payer };

export const CapturedCheck = record({ accountNumber: text, routingNumber: text });
export type CapturedCheck = Infer<typeof CapturedCheck>;

export type PlaidLinkRequest = {
  itemId?: string;
  redirectUri?: string | null;
  androidPackageName?: string | null;
};

type LinkedAccount = {
  bankName: string;
  accountHolderName: string;
  accountId: string;
  linkSessionId: string;
  accountMask: string;
  accountName: string;
  institutionId: string;
};

export type PlaidAccountFields = LinkedAccount & { token: string };

export type PlaidAccountUpdate = LinkedAccount & { itemId?: string };

/** Each date is a text for midnight at -08:00. Without an end date the payments go on until they are cancelled. */
export type AutopaySchedule = { frequency: string; startDate: string; endDate: string | null };

export type CreateFixedAutopayInput = Amounts &
  Payer & { paymentFields: PaymentFieldInput[]; schedule: AutopaySchedule; isExpressPay: boolean };

export type CreateVariableAutopayInput = Payer & {
  feeAmount: Money;
  schedule: AutopaySchedule;
  isExpressPay: boolean;
  /** Left out when the resident sets no maximum. */
  maxLimit?: Money;
};

export const AutopayCreated = record({ autopayId: Id, creationDate: text });
export type AutopayCreated = Infer<typeof AutopayCreated>;

export type AutopayInput = { id: number; type: AutopayType };

export type CreditReportingOptinInput = {
  firstName: string;
  lastName: string;
  ssn: string;
  address: string;
  address2?: string;
  city: string;
  state: string;
  postalCode: string;
  birthDate: string;
  email?: string;
} & ({ leaseMonthToMonth: boolean } | { leaseEndDate: string });

export type PurchaseLookBackInput = {
  nameOnCard: string;
  cardNumber: string;
  /** The first day of the card's last month, "2027-03-01 00:00:00". */
  expiration: string;
  cvv: string;
  addressLine1: string;
  addressLine2: string | null;
  zip: string;
  city: string;
  state: string;
};
