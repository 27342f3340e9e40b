import { withLaterRows } from '@core/store/withLaterRows';
import type { DeviceEvent } from '@core/api/types';
import type { NextPageState } from '@/components/lists/NextPage';
import { clearedAtSignOut } from '@/store/clearedAtSignOut';
import type { HistoryAction } from './actions';

export type HistoryState = {
  isFetching: boolean;
  isRefreshing: boolean;
  /** `undefined` until it was read. */
  data?: DeviceEvent[];
  /** The next page to load. */
  page: number;
  nextPage?: NextPageState;
  totalPages: number;
};

const initialState: HistoryState = {
  isFetching: false,
  isRefreshing: false,
  page: 1,
  totalPages: 1,
};

function history(state = initialState, action: HistoryAction): HistoryState {
  switch (action.type) {
    case 'FETCH_HISTORY_START':
      return { ...initialState, isFetching: true };
    case 'FETCH_HISTORY_REFRESH_START':
      return { ...state, isFetching: false, isRefreshing: true, nextPage: undefined };
    case 'FETCH_NEXT_HISTORY':
      return { ...state, nextPage: 'loading' };
    case 'FETCH_HISTORY_SUCCESS': {
      const data = withLaterRows(action.data, state.data, JSON.stringify); // events have no id
      const isLonger = data.length > action.data.length;
      return { ...initialState, data, page: isLonger ? state.page : 2, totalPages: action.totalPages };
    }
    case 'FETCH_HISTORY_REFRESH_SUCCESS':
      return { ...initialState, data: action.data, page: 2, totalPages: action.totalPages };
    case 'FETCH_NEXT_HISTORY_SUCCESS': {
      const { data, pageNumber, totalPages } = action;
      if (pageNumber !== state.page) return state; // the list was loaded again in the meantime
      return { ...initialState, data: [...(state.data ?? []), ...data], page: pageNumber + 1, totalPages };
    }
    case 'FETCH_HISTORY_ERROR':
      return {
        ...state,
        isFetching: false,
        isRefreshing: false,
        nextPage: state.nextPage && 'failed',
      };
    default:
      return state;
  }
}

export const historyReducer = clearedAtSignOut(history);
