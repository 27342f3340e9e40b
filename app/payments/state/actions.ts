import type {
  AutopayConfig,
  AutopayFlow,
  Autopays,
  AutopayType,
  BalanceDetail,
  BestEggStatus,
  CashPayConfig,
  CompanyMemo,
  CreditReportingConfig,
  FixedAutopay,
  Id,
  LookBackMonth,
  NextAutoPay,
  PaymentMethod,
  PaymentOptionFlags,
  PaymentStatus,
  PaymentTransaction,
  PlaidItem,
  PmSettings,
  ReportedMonth,
  ResidentStatement,
  TransactionEdge,
  VariableAutopay,
} from '@core/api/types';
import type { ActionsOf } from '@core/store/actionCreator';

/** What is read from the service, by kind. */
export type PaymentData = {
  paymentStatus: PaymentStatus;
  balanceDetail: BalanceDetail;
  paymentHistory: readonly TransactionEdge[];
  statements: readonly ResidentStatement[];
  paymentMethods: readonly PaymentMethod[];
  paymentOptions: PaymentOptionFlags;
  plaidItems: readonly PlaidItem[];
  autopays: Autopays;
  autopayConfig: AutopayConfig;
  autopayFlow: AutopayFlow | '';
  nextAutoPay: NextAutoPay;
  creditReportingConfig: CreditReportingConfig;
  reportedLevelCreditTrans: readonly ReportedMonth[];
  lookBackTrans: readonly LookBackMonth[];
  pmSettings: PmSettings;
  cashPayConfig: CashPayConfig;
  companyMemos: readonly CompanyMemo[];
  flexPay: BestEggStatus;
};
export type Kind = keyof PaymentData;

export type HistoryPage = { data: readonly TransactionEdge[]; hasNextPage: boolean };

export type NewAutopay =
  { type: 'Fixed'; autopay: FixedAutopay } | { type: 'Variable'; autopay: VariableAutopay };

/** Dispatched only by the payments' own workers. */
export const paymentsAction = {
  // Optimistic edits.
  deletePaymentMethod: (methodId: Id) => ({ type: 'DELETE_PAYMENT_METHOD', methodId }) as const,
  voidPayment: (transId: Id) => ({ type: 'VOID_PAYMENT', transId }) as const,
  skipAutopay: (autopayId: Id, autopayType: AutopayType) =>
    ({ type: 'SKIP_AUTOPAY', autopayId, autopayType }) as const,
  cancelSkipAutopay: (autopayId: Id, autopayType: AutopayType) =>
    ({ type: 'CANCEL_SKIP_AUTOPAY', autopayId, autopayType }) as const,
  cancelAutopay: (autopayId: Id, autopayType: AutopayType) =>
    ({ type: 'CANCEL_AUTOPAY', autopayId, autopayType }) as const,

  startLoading: () => ({ type: 'START_LOADING_PAYMENTS' }) as const,
  setHasFailed: (kind: Kind, hasFailed: boolean) =>
    ({ type: 'SET_HAS_FAILED_PAYMENTS', kind, hasFailed }) as const,

  saveBalanceDetail: (payload: BalanceDetail) =>
    ({ type: 'SAVE_BALANCE_DETAIL', payload, readAt: Date.now() }) as const,
  savePaymentStatus: (payload: PaymentStatus) => ({ type: 'SAVE_PAYMENT_STATUS', payload }) as const,

  savePaymentMethods: (payload: readonly PaymentMethod[]) =>
    ({ type: 'SAVE_PAYMENT_METHODS', payload }) as const,
  /** Adds a method to the list. */
  updatePaymentMethods: (payload: PaymentMethod) => ({ type: 'UPDATE_PAYMENT_METHODS', payload }) as const,
  savePaymentOptions: (payload: PaymentOptionFlags) => ({ type: 'SAVE_PAYMENT_OPTIONS', payload }) as const,
  savePlaidItems: (payload: readonly PlaidItem[]) => ({ type: 'SAVE_PLAID_ITEMS', payload }) as const,

  saveAutopays: (payload: Autopays) => ({ type: 'SAVE_AUTOPAYS', payload }) as const,
  addAutopay: (payload: NewAutopay) => ({ type: 'ADD_AUTOPAY', payload }) as const,
  saveAutopayConfig: (payload: AutopayConfig) => ({ type: 'SAVE_AUTOPAY_CONFIG', payload }) as const,
  saveNextAutoPay: (payload: NextAutoPay) => ({ type: 'SAVE_NEXT_AUTO_PAY', payload }) as const,
  saveActiveAutopayFlow: (payload: AutopayFlow | '') =>
    ({ type: 'SAVE_ACTIVE_AUTOPAY_FLOW', payload }) as const,

  savePaymentHistory: (payload: HistoryPage) => ({ type: 'SAVE_PAYMENT_HISTORY', payload }) as const,
  saveNextPaymentHistory: (payload: HistoryPage) => ({ type: 'SAVE_NEXT_PAYMENT_HISTORY', payload }) as const,
  /** Adds a payment that was just made, which the service's history may not contain yet. */
  addPayment: (payload: PaymentTransaction) => ({ type: 'ADD_PAYMENT', payload }) as const,
  saveStatements: (payload: readonly ResidentStatement[]) => ({ type: 'SAVE_STATEMENTS', payload }) as const,

  saveCreditReportingConfig: (payload: CreditReportingConfig) =>
    ({ type: 'SAVE_CREDIT_REPORTING_CONFIG', payload }) as const,
  saveReportedLevelCreditTrans: (payload: readonly ReportedMonth[]) =>
    ({ type: 'SAVE_REPORTED_LEVEL_CREDIT_TRANS', payload }) as const,
  saveLookBackTrans: (payload: readonly LookBackMonth[]) =>
    ({ type: 'SAVE_LOOKBACK_TRANS', payload }) as const,
  saveCompanyMemos: (payload: readonly CompanyMemo[]) => ({ type: 'SAVE_COMPANY_MEMOS', payload }) as const,
  savePmSettings: (payload: PmSettings) => ({ type: 'SAVE_PM_SETTINGS', payload }) as const,
  saveCashPayConfig: (payload: CashPayConfig) => ({ type: 'SAVE_CASHPAY_CONFIG', payload }) as const,
  saveBestEggStatus: (payload: BestEggStatus) => ({ type: 'SAVE_BEST_EGG_STATUS', payload }) as const,
  /** The partner's page says that the resident takes part in Flexible Rent from now on. */
  joinFlexibleRent: () => ({ type: 'JOIN_FLEXIBLE_RENT' }) as const,
};

export type PaymentsAction = ActionsOf<typeof paymentsAction>;
