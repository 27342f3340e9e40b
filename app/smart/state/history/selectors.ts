import type { RootState } from '@/store/state';

type State = Pick<RootState, 'smart'>;

export const historySelector = {
  getHistoryEvents: ({ smart }: State) => smart.history.data,
  getHistoryIsFetching: ({ smart }: State) => smart.history.isFetching,
  getHistoryIsRefreshing: ({ smart }: State) => smart.history.isRefreshing,
  getHistoryPage: ({ smart }: State) => smart.history.page,
  getHistoryTotalPages: ({ smart }: State) => smart.history.totalPages,
};
