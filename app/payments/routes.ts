import type { Id, Money, PaymentField, PaymentMethod } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';

/** Amounts in cents. */
export type ReceiptParams = {
  transId?: Id;
  /** Now, unless given. */
  transactionDate?: string;
  unitAmount?: number;
  totalFee?: number;
  allPaymentFields?: readonly PaymentField[];
  /** The history knows only its name. */
  selectedMethod?: PaymentMethod | string;
  /** Of the resident's property, unless given. */
  propertyName?: string;
  /** It is looked at later, from the history. */
  isDetails?: boolean;
  statusData?: { status: string; returnReason: string };
  paymentNotes?: string;
  isExpressPay?: boolean;
  expressPayFee?: Money;
  paymentType?: string;
};

export type PaymentsParams = {
  Payments: undefined;
  /** With a screen to go on to, when signing up lies on the way there. */
  OptIn: { redirectScreen?: 'LookBackPurchase' } | undefined;
  OneTimePayment: { isEditingAmountOwed?: boolean } | undefined;
  AutoPayment: { step?: number } | undefined;
  CreatePaymentMethod: undefined;
  PaymentHistory: undefined;
  PaymentMethodDetails: { methodId?: Id; isPlaidReturnSuccess?: boolean } | undefined;
  PaymentReceipt: ReceiptParams | undefined;
  Statements: undefined;
  LevelCreditReporting: undefined;
  LevelCreditLookBack: undefined;
  LookBackPurchase: { justOptedIn?: boolean } | undefined;
  LookBackPurchaseSuccess: { justOptedIn?: boolean } | undefined;
  CashPay: undefined;
  CashPayAgentInstruction: undefined;
  CashPayFindLocations: undefined;
  FlexPay: undefined;
};

/** A tab of its own for residents who only pay here; for others it lies above the property's portal. */
export const paymentsLinks: StackLinks<PaymentsParams> = {
  initialRouteName: 'Payments',
  screens: {
    Payments: '',
    OptIn: {},
    OneTimePayment: {},
    AutoPayment: {},
    CreatePaymentMethod: {},
    PaymentHistory: {},
    PaymentMethodDetails: {},
    PaymentReceipt: {},
    Statements: {},
    LevelCreditReporting: {},
    LevelCreditLookBack: {},
    LookBackPurchase: {},
    LookBackPurchaseSuccess: {},
    CashPay: {},
    CashPayAgentInstruction: {},
    CashPayFindLocations: {},
    FlexPay: {},
  },
};
