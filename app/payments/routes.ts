import type { Id, Money, PaymentField, PaymentMethod } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';

/** Unlike elsewhere, `unitAmount` and `totalFee` are plain numbers: cents. */
export type ReceiptParams = {
  transId?: Id;
  /** Defaults to now. */
  transactionDate?: string;
  unitAmount?: number;
  totalFee?: number;
  allPaymentFields?: readonly PaymentField[];
  /** Only the method's name when the receipt is opened from the history. */
  selectedMethod?: PaymentMethod | string;
  /** Defaults to the resident's property. */
  propertyName?: string;
  /** Opened from the history. */
  isDetails?: boolean;
  statusData?: { status: string; returnReason: string };
  paymentNotes?: string;
  isExpressPay?: boolean;
  expressPayFee?: Money;
  paymentType?: string;
};

export type PaymentsParams = {
  Payments: undefined;
  /** `redirectScreen` opens after signing up. */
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

/** The addresses of the payments screens, whether they have a tab or are part of the property's portal. */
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
