import { api } from '@core/api';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import {
  type ActionOf,
  call,
  isQuiet,
  put,
  race,
  select,
  take,
  takeLatest,
  takeLeading,
} from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { historyAction } from './actions';
import { historySelector } from './selectors';

const firstPageTypes: ('FETCH_HISTORY' | 'FETCH_HISTORY_REFRESH')[] = [
  'FETCH_HISTORY',
  'FETCH_HISTORY_REFRESH',
];

function* askForPage(page: number, types: string[] | undefined) {
  const unitId = yield* select(authSelector.getUnitId);
  return yield* call(api.getHistory, unitId, page, types);
}

function* explain(error: unknown) {
  yield* put(historyAction.fetchHistoryError());
  if (!(yield* isQuiet())) yield* put(messageAction.showMessage(appMessages.failedToGetHistory(error)));
}

function* fetchFirst({ type, types }: ActionOf<(typeof firstPageTypes)[number]>) {
  const isRefresh = type === 'FETCH_HISTORY_REFRESH';
  const { fetchHistoryStart, fetchHistoryRefreshStart } = historyAction;
  const { fetchHistorySuccess, fetchHistoryRefreshSuccess } = historyAction;
  if (isRefresh) yield* put(fetchHistoryRefreshStart());
  else if (!(yield* isQuiet())) yield* put(fetchHistoryStart());
  try {
    const answer = yield* call(askForPage, 1, types);
    yield* put(isRefresh ? fetchHistoryRefreshSuccess(answer) : fetchHistorySuccess(answer));
  } catch (error) {
    yield* call(explain, error);
  }
}

function* fetchNext({ types }: ActionOf<'FETCH_NEXT_HISTORY'>) {
  try {
    const page = yield* select(historySelector.getHistoryPage);
    const { answer } = yield* race({
      answer: call(askForPage, page, types),
      isReplaced: take(firstPageTypes),
    });
    if (answer) yield* put(historyAction.fetchNextHistorySuccess(answer));
  } catch (error) {
    yield* call(explain, error);
  }
}

/** All tabs share one list, so a new first page cancels earlier requests, also those of other tabs. */
export const historyWatchers = [
  takeLatest(firstPageTypes, fetchFirst),
  takeLeading('FETCH_NEXT_HISTORY', fetchNext),
];
