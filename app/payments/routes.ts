import type { Id } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';

export type PaymentsParams = {
  Payments: undefined;
  OptIn: undefined;
  OneTimePayment: { isEditingAmountOwed?: boolean } | undefined;
  AutoPayment: { step?: number } | undefined;
  CreatePaymentMethod: undefined;
  PaymentHistory: undefined;
  PaymentMethodDetails: { methodId?: Id; isPlaidReturnSuccess?: boolean } | undefined;
  PaymentReceipt: undefined;
  Statements: undefined;
  LevelCreditReporting: undefined;
  LevelCreditLookBack: undefined;
  LookBackPurchase: undefined;
  LookBackPurchaseSuccess: { justOptedIn?: boolean } | undefined;
  PlaidUnavailable: undefined;
  InsufficientFunds: undefined;
  CashPay: undefined;
  CashPayAgentInstruction: undefined;
  CashPayFindLocations: undefined;
  FlexPay: undefined;
  FlexPayReminderModal: undefined;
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
    PlaidUnavailable: {},
    InsufficientFunds: {},
    CashPay: {},
    CashPayAgentInstruction: {},
    CashPayFindLocations: {},
    FlexPay: {},
    FlexPayReminderModal: {},
  },
};
