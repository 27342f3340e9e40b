import type { AccessCode, BalanceInfo, ChecklistInfo, WorkOrder } from '@core/api/types';
import type { PropertyAction, RegistrationKey, Removal, Submission, WorkOrderCount } from './actions';

declare module '@/store/state' {
  interface RootState {
    property: PropertyState;
  }
  interface SliceActions {
    property: PropertyAction;
  }
}

type History = { isFetching: boolean; isRefreshing: boolean; data: WorkOrder[] };

export type PropertyState = {
  payment: BalanceInfo;
  workOrder: { info: WorkOrderCount; history: History; submissions: Readonly<Record<string, Submission>> };
  accessCode: AccessCode;
  /** The move-in checklist. */
  mimo: ChecklistInfo;
  removedRegistrations: Readonly<Partial<Record<RegistrationKey, Removal>>>;
  /** How many were added in this run. */
  addedRegistrations: number;
  /** What may have arrived without an answer, with those like it that were there before. */
  unanswered: Readonly<Record<string, readonly string[] | undefined>>;
};

export const notSubmitted: Submission = { isSubmitting: false, sentPhotos: [], isDone: false };

const initialState: PropertyState = {
  payment: {},
  workOrder: { info: {}, history: { isFetching: false, isRefreshing: false, data: [] }, submissions: {} },
  accessCode: {},
  mimo: {},
  removedRegistrations: {},
  addedRegistrations: 0,
  unanswered: {},
};

function historyReducer(history: History, action: PropertyAction): History {
  switch (action.type) {
    case 'FETCH_WORK_ORDER_HISTORY_START':
      return { ...history, isFetching: true };
    case 'FETCH_WORK_ORDER_HISTORY_REFRESH_START':
      return { ...history, isFetching: false, isRefreshing: true };
    case 'FETCH_WORK_ORDER_HISTORY_SUCCESS':
      return { ...history, isFetching: false, data: action.data };
    case 'FETCH_WORK_ORDER_HISTORY_REFRESH_SUCCESS':
      return { isFetching: false, isRefreshing: false, data: action.data };
    case 'FETCH_WORK_ORDER_HISTORY_ERROR':
      return { ...history, isFetching: false, isRefreshing: false };
    default:
      return history;
  }
}

/** What an answer lacks stays as it was. */
export function propertyReducer(state = initialState, action: PropertyAction): PropertyState {
  const { payment, workOrder, accessCode } = state;
  switch (action.type) {
    case 'FETCH_PAYMENT_INFO_SUCCESS':
      return { ...state, payment: { ...payment, ...action.payload } };
    case 'FETCH_ACCESS_CODE_SUCCESS':
      return { ...state, accessCode: { ...accessCode, ...action.payload } };
    case 'FETCH_CHECKLIST_INFO_SUCCESS':
      return { ...state, mimo: action.payload }; // one that was reopened lacks the day on which it was handed in
    case 'FETCH_WORK_ORDER_INFO_SUCCESS':
      return { ...state, workOrder: { ...workOrder, info: { ...workOrder.info, ...action.payload } } };
    case 'REGISTRATION_ADDED':
      return { ...state, addedRegistrations: state.addedRegistrations + 1 };
    case 'MARK_REGISTRATION': {
      const removedRegistrations = { ...state.removedRegistrations, [action.key]: action.removal };
      return { ...state, removedRegistrations };
    }
    case 'NOTE_UNANSWERED_REQUEST': {
      const { [action.sent]: _, ...others } = state.unanswered;
      const { sent, before } = action;
      return { ...state, unanswered: before ? { ...others, [sent]: before } : others };
    }
    case 'CHANGE_SUBMISSION': {
      const submission = { ...notSubmitted, ...workOrder.submissions[action.formId], ...action.change };
      const submissions = { ...workOrder.submissions, [action.formId]: submission };
      return { ...state, workOrder: { ...workOrder, submissions } };
    }
    default: {
      const history = historyReducer(workOrder.history, action);
      return history === workOrder.history ? state : { ...state, workOrder: { ...workOrder, history } };
    }
  }
}
