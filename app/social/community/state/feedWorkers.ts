import { api } from '@core/api';
import type { Paged } from '@core/api/types';
import { carryOut } from '@/store/carryOut';
import { call, put, type Routine, select, takeLatest, type Watcher } from '@/store/effects';
import { readCurrent } from '@/store/readCurrent';
import type { RootState } from '@/store/state';
import { appMessages } from '@/vocabulary/appMessages';
import { eventsAction, type PagedList, postsAction } from './actions';
import { toFirstPage, toPagedList } from './pages';
import { eventsSelector, postsSelector } from './selectors';

const { failedToFetchPosts, failedToRefreshPosts, failedToFetchEvents, failedToRefreshEvents } = appMessages;

type Order = 'MostRecent' | 'MostPopular';
const feeds = {
  MostRecent: { ask: api.getMostRecentPosts, getNextPage: postsSelector.getMostRecentPostsNextPage },
  MostPopular: { ask: api.getMostPopularPosts, getNextPage: postsSelector.getMostPopularPostsNextPage },
};

/** Fetches the page that follows those in the store. */
const getPage = <T>(
  ask: (page: number) => Promise<Paged<T>>,
  getNumber: (state: RootState) => number,
): Routine<PagedList<T>> =>
  function* () {
    return toPagedList(yield* call(ask, yield* select(getNumber)));
  };

/** The same posts come in two orders, each with its own pages. */
function createPostsWorkers(order: Order) {
  const { ask, getNextPage } = feeds[order];
  const getFirstPage = readCurrent(
    ({ community }) => community.posts,
    function* () {
      return toFirstPage(yield* call(ask, 1));
    },
  );
  return {
    *fetch() {
      yield* carryOut(postsAction, `fetch${order}Posts` as const, getFirstPage, failedToFetchPosts);
    },
    *refresh() {
      yield* carryOut(postsAction, `refresh${order}Posts` as const, getFirstPage, failedToRefreshPosts);
    },
    *fetchNext() {
      const operation = `fetchNext${order}Posts` as const;
      yield* carryOut(postsAction, operation, getPage(ask, getNextPage), failedToFetchPosts);
    },
  };
}
const mostRecent = createPostsWorkers('MostRecent');
const mostPopular = createPostsWorkers('MostPopular');

/** When one of the three requests fails, none of the lists changes. */
async function askForEvents() {
  const asked = [api.getNewEvents(), api.getUpcomingEvents(), api.getEvents(1)] as const;
  const [data, upcoming, others] = await Promise.all(asked);
  return { news: { data }, upcoming: { data: upcoming }, others: toFirstPage(others) };
}

const getEvents = readCurrent(
  ({ community }) => community.events,
  () => call(askForEvents),
);

function* fetchEvents() {
  const fetchAll: Routine<void> = function* () {
    const { news, upcoming, others } = yield* call(getEvents);
    yield* put(eventsAction.fetchNewEventsSuccess(news));
    yield* put(eventsAction.fetchUpcomingEventsSuccess(upcoming));
    yield* put(eventsAction.fetchOtherEventsSuccess(others));
  };
  yield* carryOut(eventsAction, 'fetchAllEvents', fetchAll, failedToFetchEvents);
}

function* refreshEvents() {
  const refreshAll: Routine<void> = function* () {
    const { news, upcoming, others } = yield* call(getEvents);
    yield* put(eventsAction.refreshNewEventsSuccess(news));
    yield* put(eventsAction.refreshUpcomingEventsSuccess(upcoming));
    yield* put(eventsAction.refreshOtherEventsSuccess(others));
  };
  yield* carryOut(eventsAction, 'refreshAllEvents', refreshAll, failedToRefreshEvents);
}

function* fetchNextOtherEvents() {
  const getNext = getPage(api.getEvents, eventsSelector.getNextPage);
  yield* carryOut(eventsAction, 'fetchNextOtherEvents', getNext, failedToFetchEvents);
}

export const feedWatchers: Watcher[] = [
  takeLatest('FETCH_MOST_RECENT_POSTS', mostRecent.fetch),
  takeLatest('REFRESH_MOST_RECENT_POSTS', mostRecent.refresh),
  takeLatest('FETCH_NEXT_MOST_RECENT_POSTS', mostRecent.fetchNext),
  takeLatest('FETCH_MOST_POPULAR_POSTS', mostPopular.fetch),
  takeLatest('REFRESH_MOST_POPULAR_POSTS', mostPopular.refresh),
  takeLatest('FETCH_NEXT_MOST_POPULAR_POSTS', mostPopular.fetchNext),
  takeLatest('FETCH_ALL_EVENTS', fetchEvents),
  takeLatest('REFRESH_ALL_EVENTS', refreshEvents),
  takeLatest('FETCH_NEXT_OTHER_EVENTS', fetchNextOtherEvents),
];
