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
} from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import {
  type Deed,
  type HistoryPage,
  type PaymentEdit,
  type PaymentsAction,
  paymentsAction,
} from './actions';

declare module '@/store/state' {
  interface RootState {
    payments: PaymentsState;
  }
  interface SliceActions {
    payments: PaymentsAction;
  }
}

export type PaymentsState = {
  balanceDetail: { data: BalanceDetail };
  paymentMethods: { isCreatingMethod: boolean; data: PaymentMethod[] };
  paymentOptions: { data: PaymentOptionFlags };
  plaidItems: { data: PlaidItem[] };
  autopays: {
    data: Autopays;
    config: AutopayConfig;
    nextAutoPay: NextAutoPay;
    autoFlow: AutopayFlow | '';
  };
  /**
   * `status`: there is something to show, from this start of the app or an earlier one. `hasFailed`: there isn't, since
   * the first load came to nothing.
   */
  isReady: { status: boolean; hasStarted: boolean; hasFailed: boolean };
  paymentHistory: HistoryPage & { isRefreshing: boolean };
  paymentStatus: PaymentStatus;
  statements: { isRefreshing: boolean; data: ResidentStatement[] };
  creditReportingConfig: CreditReportingConfig;
  companyMemos: { data: CompanyMemo[] };
  reportedLevelCreditTrans: ReportedMonth[];
  lookBackTrans: LookBackMonth[];
  pmSettings: PmSettings;
  cashPayConfig: CashPayConfig;
  flexPay: BestEggStatus;
  /** Those that the service hasn't agreed to yet: they are shown over all the rest. */
  edits: PaymentEdit[];
  /** What was sent and perhaps done: the ids of its like that were there before. */
  unanswered: Partial<Record<Deed, string[]>>;
};

/** Fields that start afresh with each start of the app. */
export const notStored = ['isCreatingMethod', 'isRefreshing', 'hasStarted', 'hasFailed', 'edits'];

const initialState: PaymentsState = {
  balanceDetail: { data: { lineItems: [], optionalPaymentFields: [], paymentFields: [] } },
  paymentMethods: { isCreatingMethod: false, data: [] },
  paymentOptions: {
    data: { ach: false, cardNetworks: [], cc: false, debit: false, paypal: false },
  },
  plaidItems: { data: [] },
  autopays: {
    data: { fixedAutopays: [], variableAutopays: [] },
    config: {},
    nextAutoPay: {},
    autoFlow: '',
  },
  isReady: { status: false, hasStarted: false, hasFailed: false },
  paymentHistory: { isRefreshing: false, data: [], hasNextPage: false },
  paymentStatus: {},
  statements: { isRefreshing: false, data: [] },
  creditReportingConfig: {},
  companyMemos: { data: [{ type: '', message: '' }] },
  reportedLevelCreditTrans: [],
  lookBackTrans: [],
  pmSettings: {},
  cashPayConfig: {},
  flexPay: { status: '' },
  edits: [],
  unanswered: {},
};

/** Lays the change over one part and leaves all others as they are. */
const change = <Part extends keyof PaymentsState>(
  state: PaymentsState,
  part: Part,
  fields: Partial<PaymentsState[Part]>,
): PaymentsState => ({ ...state, [part]: { ...state[part], ...fields } });

type Chosen = { autopayId: Id; autopayType: AutopayType };

/** Gives the chosen autopay new fields, or takes it away when there are none. */
function editAutopay(
  state: PaymentsState,
  { autopayId, autopayType }: Chosen,
  fields?: { skipped: boolean },
) {
  const edit = <T extends { id: Id }>(type: AutopayType, list: T[] = []): T[] =>
    type === autopayType
      ? list.flatMap((autopay) => {
          if (!sameId(autopay.id, autopayId)) return autopay;
          return fields ? { ...autopay, ...fields } : [];
        })
      : list;
  const { fixedAutopays, variableAutopays } = state.autopays.data;
  const data = {
    fixedAutopays: edit('Fixed', fixedAutopays),
    variableAutopays: edit('Variable', variableAutopays),
  };
  return change(state, 'autopays', { data });
}

export function paymentsReducer(state = initialState, action: PaymentsAction): PaymentsState {
  switch (action.type) {
    case 'SHOW_PAYMENT_EDIT':
      return { ...state, edits: [...state.edits, action.edit] };
    case 'DROP_PAYMENT_EDIT':
      return { ...state, edits: state.edits.filter((edit) => edit !== action.edit) };
    case 'KEEP_PAYMENT_EDIT':
      return paymentsReducer(paymentsReducer(state, paymentsAction.dropEdit(action.edit)), action.edit);

    case 'NOTE_UNANSWERED':
      return change(state, 'unanswered', { [action.deed]: action.there });
    case 'SETTLE':
      return change(state, 'unanswered', { [action.deed]: undefined });

    case 'START_LOADING_PAYMENTS':
      return change(state, 'isReady', { hasStarted: true, hasFailed: false });
    case 'SET_IS_READY': {
      const status = state.isReady.status || action.payload;
      return change(state, 'isReady', { status, hasFailed: !status });
    }
    case 'SAVE_BALANCE_DETAIL':
      return change(state, 'balanceDetail', { data: action.payload });
    case 'SAVE_PAYMENT_STATUS':
      return change(state, 'paymentStatus', action.payload);

    case 'SAVE_PAYMENT_METHODS':
      return change(state, 'paymentMethods', { data: action.payload });
    case 'UPDATE_PAYMENT_METHODS':
      return change(state, 'paymentMethods', { data: state.paymentMethods.data.concat(action.payload) });
    case 'SET_IS_CREATING_METHOD':
      return change(state, 'paymentMethods', { isCreatingMethod: action.isCreatingMethod });
    case 'DELETE_PAYMENT_METHOD': {
      const data = state.paymentMethods.data.filter(({ id }) => !sameId(id, action.methodId));
      return change(state, 'paymentMethods', { data });
    }
    case 'SAVE_PAYMENT_OPTIONS':
      return change(state, 'paymentOptions', { data: action.payload });
    case 'SAVE_PLAID_ITEMS':
      return change(state, 'plaidItems', { data: action.payload });

    case 'SAVE_AUTOPAYS':
      return change(state, 'autopays', { data: action.payload });
    case 'SKIP_AUTOPAY':
      return editAutopay(state, action, { skipped: true });
    case 'CANCEL_SKIP_AUTOPAY':
      return editAutopay(state, action, { skipped: false });
    case 'CANCEL_AUTOPAY':
      return editAutopay(state, action);
    case 'SAVE_AUTOPAY_CONFIG':
      return change(state, 'autopays', { config: action.payload });
    case 'SAVE_NEXT_AUTO_PAY':
      return change(state, 'autopays', { nextAutoPay: action.payload });
    case 'SAVE_ACTIVE_AUTOPAY_FLOW':
      return change(state, 'autopays', { autoFlow: action.payload });

    case 'SAVE_PAYMENT_HISTORY': {
      const { data, hasNextPage } = action.payload;
      return change(state, 'paymentHistory', { data, hasNextPage });
    }
    case 'VOID_PAYMENT': {
      const data = state.paymentHistory.data.map((edge) =>
        sameId(edge.node.transId, action.transId)
          ? { ...edge, node: { ...edge.node, voidable: false, status: 'cancelled' } }
          : edge,
      );
      return change(state, 'paymentHistory', { data });
    }
    case 'SAVE_NEXT_PAYMENT_HISTORY': {
      const { data, hasNextPage } = action.payload;
      return change(state, 'paymentHistory', { data: state.paymentHistory.data.concat(data), hasNextPage });
    }
    case 'SET_IS_REFRESHING_HISTORY':
      return change(state, 'paymentHistory', { isRefreshing: action.isRefreshing });
    case 'SAVE_STATEMENTS':
      return change(state, 'statements', { data: action.payload });
    case 'SET_IS_REFRESHING_STATEMENTS':
      return change(state, 'statements', { isRefreshing: action.isRefreshing });

    case 'SAVE_CREDIT_REPORTING_CONFIG':
      return change(state, 'creditReportingConfig', action.payload);
    case 'SAVE_REPORTED_LEVEL_CREDIT_TRANS':
      return { ...state, reportedLevelCreditTrans: action.payload };
    case 'SAVE_LOOKBACK_TRANS':
      return { ...state, lookBackTrans: action.payload };
    case 'SAVE_COMPANY_MEMOS':
      return change(state, 'companyMemos', { data: action.payload });
    case 'SAVE_PM_SETTINGS':
      return change(state, 'pmSettings', action.payload);
    case 'SAVE_CASHPAY_CONFIG':
      return change(state, 'cashPayConfig', action.payload);
    case 'SAVE_BEST_EGG_STATUS':
      return { ...state, flexPay: action.payload };
    default:
      return state;
  }
}
