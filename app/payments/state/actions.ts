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
  Id,
  LookBackMonth,
  NextAutoPay,
  PaymentMethod,
  PaymentOptionFlags,
  PaymentStatus,
  PlaidItem,
  PmSettings,
  ReportedMonth,
  ResidentStatement,
  TransactionEdge,
} from '@core/api/types';
import type { ActionsOf } from '@core/store/actionCreator';

export type HistoryPage = { data: TransactionEdge[]; hasNextPage: boolean };

/** What must not be done twice. */
export type Deed = 'payment' | 'autopay' | 'lookBack';

/** What a resident changes in what is held already. */
export const paymentEdit = {
  deletePaymentMethod: (methodId: Id) => ({ type: 'DELETE_PAYMENT_METHOD', methodId }) as const,
  voidPayment: (transId: Id) => ({ type: 'VOID_PAYMENT', transId }) as const,
  skipAutopay: (autopayId: Id, autopayType: AutopayType) =>
    ({ type: 'SKIP_AUTOPAY', autopayId, autopayType }) as const,
  cancelSkipAutopay: (autopayId: Id, autopayType: AutopayType) =>
    ({ type: 'CANCEL_SKIP_AUTOPAY', autopayId, autopayType }) as const,
  cancelAutopay: (autopayId: Id, autopayType: AutopayType) =>
    ({ type: 'CANCEL_AUTOPAY', autopayId, autopayType }) as const,
};
export type PaymentEdit = ActionsOf<typeof paymentEdit>;

/** Only the payments' own workers dispatch these. */
export const paymentsAction = {
  ...paymentEdit,
  /** An edit shows from here on, over what is held. The service decides whether it will be kept or dropped. */
  showEdit: (edit: PaymentEdit) => ({ type: 'SHOW_PAYMENT_EDIT', edit }) as const,
  dropEdit: (edit: PaymentEdit) => ({ type: 'DROP_PAYMENT_EDIT', edit }) as const,
  keepEdit: (edit: PaymentEdit) => ({ type: 'KEEP_PAYMENT_EDIT', edit }) as const,

  /** It is about to be sent. Until it is settled nobody knows whether it was done beside what `there` names. */
  noteUnanswered: (deed: Deed, there: string[]) => ({ type: 'NOTE_UNANSWERED', deed, there }) as const,
  settle: (deed: Deed) => ({ type: 'SETTLE', deed }) as const,

  startLoading: () => ({ type: 'START_LOADING_PAYMENTS' }) as const,
  setIsReady: (payload: boolean) => ({ type: 'SET_IS_READY', payload }) as const,
  saveBalanceDetail: (payload: BalanceDetail) => ({ type: 'SAVE_BALANCE_DETAIL', payload }) as const,
  savePaymentStatus: (payload: PaymentStatus) => ({ type: 'SAVE_PAYMENT_STATUS', payload }) as const,

  savePaymentMethods: (payload: PaymentMethod[]) => ({ type: 'SAVE_PAYMENT_METHODS', payload }) as const,
  /** Adds one or several to those that are there. */
  updatePaymentMethods: (payload: PaymentMethod | PaymentMethod[]) =>
    ({ type: 'UPDATE_PAYMENT_METHODS', payload }) as const,
  setIsCreatingMethod: (isCreatingMethod: boolean) =>
    ({ type: 'SET_IS_CREATING_METHOD', isCreatingMethod }) as const,
  savePaymentOptions: (payload: PaymentOptionFlags) => ({ type: 'SAVE_PAYMENT_OPTIONS', payload }) as const,
  savePlaidItems: (payload: PlaidItem[]) => ({ type: 'SAVE_PLAID_ITEMS', payload }) as const,

  saveAutopays: (payload: Autopays) => ({ type: 'SAVE_AUTOPAYS', payload }) as const,
  saveAutopayConfig: (payload: AutopayConfig) => ({ type: 'SAVE_AUTOPAY_CONFIG', payload }) as const,
  saveNextAutoPay: (payload: NextAutoPay) => ({ type: 'SAVE_NEXT_AUTO_PAY', payload }) as const,
  saveActiveAutopayFlow: (payload: AutopayFlow | '') =>
    ({ type: 'SAVE_ACTIVE_AUTOPAY_FLOW', payload }) as const,

  savePaymentHistory: (payload: HistoryPage) => ({ type: 'SAVE_PAYMENT_HISTORY', payload }) as const,
  saveNextPaymentHistory: (payload: HistoryPage) => ({ type: 'SAVE_NEXT_PAYMENT_HISTORY', payload }) as const,
  setIsRefreshingHistory: (isRefreshing: boolean) =>
    ({ type: 'SET_IS_REFRESHING_HISTORY', isRefreshing }) as const,
  saveStatements: (payload: ResidentStatement[]) => ({ type: 'SAVE_STATEMENTS', payload }) as const,
  setIsRefreshingStatements: (isRefreshing: boolean) =>
    ({ type: 'SET_IS_REFRESHING_STATEMENTS', isRefreshing }) as const,

  saveCreditReportingConfig: (payload: CreditReportingConfig) =>
    ({ type: 'SAVE_CREDIT_REPORTING_CONFIG', payload }) as const,
  saveReportedLevelCreditTrans: (payload: ReportedMonth[]) =>
    ({ type: 'SAVE_REPORTED_LEVEL_CREDIT_TRANS', payload }) as const,
  saveLookBackTrans: (payload: LookBackMonth[]) => ({ type: 'SAVE_LOOKBACK_TRANS', payload }) as const,
  saveCompanyMemos: (payload: CompanyMemo[]) => ({ type: 'SAVE_COMPANY_MEMOS', payload }) as const,
  savePmSettings: (payload: PmSettings) => ({ type: 'SAVE_PM_SETTINGS', payload }) as const,
  saveCashPayConfig: (payload: CashPayConfig) => ({ type: 'SAVE_CASHPAY_CONFIG', payload }) as const,
  saveBestEggStatus: (payload: BestEggStatus) => ({ type: 'SAVE_BEST_EGG_STATUS', payload }) as const,
};

export type PaymentsAction = ActionsOf<typeof paymentsAction>;
