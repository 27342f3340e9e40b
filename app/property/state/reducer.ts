import type { AccessCode, BalanceInfo, ChecklistInfo, WorkOrder } from '@core/api/types';
import type { PropertyAction, RegistrationKey, WorkOrderCount } from './actions';

declare module '@/store/state' {
  interface RootState {
    property: PropertyState;
  }
  interface SliceActions {
    property: PropertyAction;
  }
}

type History = {
  isFetching: boolean;
  isRefreshing: boolean;
  /** `undefined` until it was read. */
  data?: WorkOrder[];
};

export type PropertyState = {
  payment: BalanceInfo;
  workOrder: { info: WorkOrderCount; history: History };
  /** `undefined` until it was read. */
  accessCode?: AccessCode;
  /** The move-in checklist. `undefined` until it was read. */
  mimo?: ChecklistInfo;
  /** Kept because screens may still show a list that was loaded before the deletion. */
  removedRegistrations: readonly RegistrationKey[];
  /** Incremented when a registration was added or changed, so that lists reload. */
  savedRegistrations: number;
};

const initialState: PropertyState = {
  payment: {},
  workOrder: { info: {}, history: { isFetching: false, isRefreshing: false } },
  removedRegistrations: [],
  savedRegistrations: 0,
};

/**
 * Only the checklist is stored on the phone, so that the portal shows its banner immediately and no tile moves later.
 * The building's access code must not be stored.
 */
export const withChecklistOnly = ({ mimo }: PropertyState): PropertyState => ({ ...initialState, mimo });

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

/** New data replace the old ones completely: a code that the property manager has withdrawn must not stay. */
export function propertyReducer(state = initialState, action: PropertyAction): PropertyState {
  const { workOrder } = state;
  switch (action.type) {
    case 'FETCH_PAYMENT_INFO_SUCCESS':
      return { ...state, payment: action.payload };
    case 'FETCH_ACCESS_CODE_SUCCESS':
      return { ...state, accessCode: action.payload };
    case 'FETCH_CHECKLIST_INFO_SUCCESS':
      return { ...state, mimo: action.payload };
    case 'FETCH_WORK_ORDER_INFO_SUCCESS':
      return { ...state, workOrder: { ...workOrder, info: action.payload } };
    case 'REGISTRATION_SAVED':
      return {
        ...state,
        savedRegistrations: state.savedRegistrations + 1,
        // the service may reuse the id of a removed registration
        removedRegistrations: state.removedRegistrations.filter((key) => key !== action.key),
      };
    case 'REMOVE_REGISTRATION':
      return { ...state, removedRegistrations: [...state.removedRegistrations, action.key] };
    default: {
      const history = historyReducer(workOrder.history, action);
      return history === workOrder.history ? state : { ...state, workOrder: { ...workOrder, history } };
    }
  }
}
