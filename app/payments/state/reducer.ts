import type { Autopays, AutopayType, Id, TransactionEdge } from '@core/api/types';
import { withLaterRows } from '@core/store/withLaterRows';
import { sameId } from '@core/utils/sameId';
import type { HistoryPage, Kind, NewAutopay, PaymentData, PaymentsAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    payments: PaymentsState;
  }
  interface SliceActions {
    payments: PaymentsAction;
  }
}

type Read<Name extends Kind> = { data?: PaymentData[Name] };

/** Undefined means "not read yet", also after a restart; an empty list means that there are none. */
export type PaymentsState = {
  balanceDetail: Read<'balanceDetail'>;
  /** When the balance was read, in milliseconds. */
  balanceReadAt?: number;
  paymentMethods: Read<'paymentMethods'>;
  paymentOptions: Read<'paymentOptions'>;
  plaidItems: Read<'plaidItems'>;
  autopays: Read<'autopays'> & {
    config?: PaymentData['autopayConfig'];
    nextAutoPay?: PaymentData['nextAutoPay'];
    autoFlow?: PaymentData['autopayFlow'];
  };
  /** Newest first. */
  paymentHistory: Partial<HistoryPage>;
  paymentStatus?: PaymentData['paymentStatus'];
  statements: Read<'statements'>;
  creditReportingConfig?: PaymentData['creditReportingConfig'];
  companyMemos: Read<'companyMemos'>;
  reportedLevelCreditTrans?: PaymentData['reportedLevelCreditTrans'];
  lookBackTrans?: PaymentData['lookBackTrans'];
  pmSettings?: PaymentData['pmSettings'];
  cashPayConfig?: PaymentData['cashPayConfig'];
  /** `hasJoined`: the resident has joined since the app was started. */
  flexPay?: PaymentData['flexPay'] & { hasJoined?: boolean };
  /** The data were requested since the app was started. */
  hasStarted: boolean;
  /** The kinds whose last request has failed. */
  failed: Partial<Record<Kind, boolean>>;
};

/** Fields that aren't stored. */
export const notStored = ['hasStarted', 'failed', 'hasJoined'];

const initialState: PaymentsState = {
  balanceDetail: {},
  paymentMethods: {},
  paymentOptions: {},
  plaidItems: {},
  autopays: {},
  paymentHistory: {},
  statements: {},
  companyMemos: {},
  hasStarted: false,
  failed: {},
};

/** Merges the fields into one part of the state. */
const change = <Part extends keyof PaymentsState>(
  state: PaymentsState,
  part: Part,
  fields: Partial<PaymentsState[Part]>,
): PaymentsState => ({ ...state, [part]: { ...(state[part] as object), ...fields } });

export const HISTORY_PAGE = 20;

/**
 * Only the first page is stored: otherwise every change would write thousands of payments to the phone. The other pages
 * are read again when the resident scrolls to them.
 */
export function withFirstPageOfHistory(state: PaymentsState): PaymentsState {
  const { data = [] } = state.paymentHistory;
  if (data.length <= HISTORY_PAGE) return state;
  return change(state, 'paymentHistory', { data: data.slice(0, HISTORY_PAGE), hasNextPage: true });
}

type Chosen = { autopayId: Id; autopayType: AutopayType };

/** Updates the autopay, or removes it when there are no fields. */
function editAutopay(
  state: PaymentsState,
  { autopayId, autopayType }: Chosen,
  fields?: { skipped: boolean },
) {
  const { data } = state.autopays;
  if (!data) return state;
  const edit = <T extends { id: Id }>(type: AutopayType, list: T[] = []): T[] =>
    type === autopayType
      ? list.flatMap((autopay) => {
          if (!sameId(autopay.id, autopayId)) return autopay;
          return fields ? { ...autopay, ...fields } : [];
        })
      : list;
  return change(state, 'autopays', {
    data: {
      fixedAutopays: edit('Fixed', data.fixedAutopays),
      variableAutopays: edit('Variable', data.variableAutopays),
    },
  });
}

function addAutopay({ fixedAutopays = [], variableAutopays = [] }: Autopays = {}, added: NewAutopay) {
  return added.type === 'Fixed'
    ? { fixedAutopays: [...fixedAutopays, added.autopay], variableAutopays }
    : { fixedAutopays, variableAutopays: [...variableAutopays, added.autopay] };
}

/** Added by this app and not yet confirmed by the history, so it has no cursor. */
const isUnconfirmed = ({ cursor }: TransactionEdge) => !cursor;

function addPage(held: readonly TransactionEdge[] = [], page: readonly TransactionEdge[]) {
  const isThere = ({ node }: TransactionEdge) => page.some((edge) => sameId(edge.node.transId, node.transId));
  return [...held.filter((edge) => !isThere(edge)), ...page];
}

export function paymentsReducer(state = initialState, action: PaymentsAction): PaymentsState {
  switch (action.type) {
    case 'START_LOADING_PAYMENTS':
      return { ...state, hasStarted: true };
    case 'SET_HAS_FAILED_PAYMENTS':
      return !!state.failed[action.kind] === action.hasFailed
        ? state
        : change(state, 'failed', { [action.kind]: action.hasFailed });

    case 'SAVE_BALANCE_DETAIL':
      return { ...state, balanceDetail: { data: action.payload }, balanceReadAt: action.readAt };
    case 'SAVE_PAYMENT_STATUS':
      return change(state, 'paymentStatus', action.payload); // an answer may lack the state, which then stays

    case 'SAVE_PAYMENT_METHODS':
      return change(state, 'paymentMethods', { data: action.payload });
    case 'UPDATE_PAYMENT_METHODS':
      return change(state, 'paymentMethods', { data: state.paymentMethods.data?.concat(action.payload) });
    case 'DELETE_PAYMENT_METHOD': {
      const data = state.paymentMethods.data?.filter(({ id }) => !sameId(id, action.methodId));
      return change(state, 'paymentMethods', { data });
    }
    case 'SAVE_PAYMENT_OPTIONS':
      return change(state, 'paymentOptions', { data: action.payload });
    case 'SAVE_PLAID_ITEMS':
      return change(state, 'plaidItems', { data: action.payload });

    case 'SAVE_AUTOPAYS':
      return change(state, 'autopays', { data: action.payload });
    case 'ADD_AUTOPAY':
      return change(state, 'autopays', { data: addAutopay(state.autopays.data, action.payload) });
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
      const { data: held, hasNextPage } = state.paymentHistory;
      const first = action.payload;
      const data = withLaterRows(first.data, held, ({ node }) => String(node.transId));
      return change(state, 'paymentHistory', {
        data: addPage(held?.filter(isUnconfirmed), data),
        hasNextPage: data.length > first.data.length ? hasNextPage : first.hasNextPage,
      });
    }
    case 'SAVE_NEXT_PAYMENT_HISTORY': {
      const { data, hasNextPage } = action.payload;
      return change(state, 'paymentHistory', { data: addPage(state.paymentHistory.data, data), hasNextPage });
    }
    case 'ADD_PAYMENT': {
      const { data = [], hasNextPage = true } = state.paymentHistory;
      return change(state, 'paymentHistory', {
        data: [{ cursor: '', node: action.payload }, ...data],
        hasNextPage,
      });
    }
    case 'VOID_PAYMENT': {
      const data = state.paymentHistory.data?.map((edge) =>
        sameId(edge.node.transId, action.transId)
          ? { ...edge, node: { ...edge.node, voidable: false, status: 'cancelled' } }
          : edge,
      );
      return change(state, 'paymentHistory', { data });
    }
    case 'SAVE_STATEMENTS':
      return change(state, 'statements', { data: action.payload });

    case 'SAVE_CREDIT_REPORTING_CONFIG':
      return { ...state, creditReportingConfig: action.payload };
    case 'SAVE_REPORTED_LEVEL_CREDIT_TRANS':
      return { ...state, reportedLevelCreditTrans: action.payload };
    case 'SAVE_LOOKBACK_TRANS':
      return { ...state, lookBackTrans: action.payload };
    case 'SAVE_COMPANY_MEMOS':
      return change(state, 'companyMemos', { data: action.payload });
    case 'SAVE_PM_SETTINGS':
      return { ...state, pmSettings: action.payload };
    case 'SAVE_CASHPAY_CONFIG':
      return { ...state, cashPayConfig: action.payload };
    case 'SAVE_BEST_EGG_STATUS':
      // the partner's service may lag behind its own page
      return state.flexPay?.hasJoined ? state : { ...state, flexPay: action.payload };
    case 'JOIN_FLEXIBLE_RENT':
      return { ...state, flexPay: { status: 'Enrolled', hasJoined: true } };
    default:
      return state;
  }
}
