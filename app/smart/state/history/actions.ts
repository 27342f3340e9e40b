import type { DeviceEvent, Paged } from '@core/api/types';
import type { ActionsOf } from '@core/store/actionCreator';

type Answer = Paged<DeviceEvent>;

const firstPage = ({ data, headers }: Answer) => ({ data, totalPages: Number(headers['total-pages'] ?? 1) });

/** `types`: device types. Without them the history has all devices. */
export const historyAction = {
  fetchHistory: (types?: string[]) => ({ type: 'FETCH_HISTORY', types }) as const,
  fetchHistoryStart: () => ({ type: 'FETCH_HISTORY_START' }) as const,
  fetchHistorySuccess: (answer: Answer) => ({ type: 'FETCH_HISTORY_SUCCESS', ...firstPage(answer) }) as const,

  fetchHistoryRefresh: (types?: string[]) => ({ type: 'FETCH_HISTORY_REFRESH', types }) as const,
  fetchHistoryRefreshStart: () => ({ type: 'FETCH_HISTORY_REFRESH_START' }) as const,
  fetchHistoryRefreshSuccess: (answer: Answer) =>
    ({ type: 'FETCH_HISTORY_REFRESH_SUCCESS', ...firstPage(answer) }) as const,

  fetchNextHistory: (types?: string[]) => ({ type: 'FETCH_NEXT_HISTORY', types }) as const,
  fetchNextHistorySuccess: (answer: Answer) =>
    ({
      type: 'FETCH_NEXT_HISTORY_SUCCESS',
      ...firstPage(answer),
      pageNumber: Number(answer.headers['page-number']),
    }) as const,

  /** One action for all three requests. */
  fetchHistoryError: () => ({ type: 'FETCH_HISTORY_ERROR' }) as const,
};

export type HistoryAction = ActionsOf<typeof historyAction>;
