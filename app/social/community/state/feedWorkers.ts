import { api } from '@core/api';
import type { Paged } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { carryOut } from '@/store/carryOut';
import { call, put, select, takeLatest, type Watcher } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import type { RootState } from '@/store/state';
import { appMessages } from '@/vocabulary/appMessages';
import { eventsAction, postsAction } from './actions';
import { toFirstPage, toPagedList } from './pages';
import { readUntilUnchanged } from './reading';
import { eventsSelector, postsSelector } from './selectors';

const log = createLoggerWithTag('Community');

function* firstPage<T>(ask: (page: number) => Promise<Paged<T>>, getHeld: (state: RootState) => T[]) {
  return toFirstPage(yield* readUntilUnchanged(getHeld, () => call(() => ask(1))));
}

/** The page after those that are there. When it doesn't come, they stay, and the list's end asks again. */
function* nextPage<T>(
  ask: (page: number) => Promise<Paged<T>>,
  page: number,
  explain: (error: unknown) => string,
) {
  try {
    return toPagedList(yield* call(() => ask(page)));
  } catch (error) {
    log('no next page', error);
    yield* put(messageAction.showMessage(explain(error)));
  }
}

const { failedToFetchPosts, failedToRefreshPosts, failedToFetchEvents, failedToRefreshEvents } = appMessages;
type Order = 'MostRecent' | 'MostPopular';
const feeds = {
  MostRecent: {
    ask: api.getMostRecentPosts,
    getHeld: postsSelector.getMostRecentPosts,
    getNextPage: postsSelector.getMostRecentPostsNextPage,
  },
  MostPopular: {
    ask: api.getMostPopularPosts,
    getHeld: postsSelector.getMostPopularPosts,
    getNextPage: postsSelector.getMostPopularPostsNextPage,
  },
};

/** The same posts in two orders, each with pages of its own. */
function createPostsWorkers(order: Order) {
  const { ask, getHeld, getNextPage } = feeds[order];
  return {
    *fetch() {
      const operation = `fetch${order}Posts` as const;
      yield* carryOut(postsAction, operation, () => firstPage(ask, getHeld), failedToFetchPosts);
    },
    *refresh() {
      const operation = `refresh${order}Posts` as const;
      yield* carryOut(postsAction, operation, () => firstPage(ask, getHeld), failedToRefreshPosts);
    },
    *fetchNext() {
      const page = yield* select(getNextPage);
      const next = yield* call(() => nextPage(ask, page, failedToFetchPosts));
      if (next) yield* put(postsAction[`fetchNext${order}PostsSuccess` as const](next));
    },
  };
}
const mostRecent = createPostsWorkers('MostRecent');
const mostPopular = createPostsWorkers('MostPopular');

/** Three lists that come together or not at all. */
async function getEvents() {
  const asked = [api.getNewEvents(), api.getUpcomingEvents(), api.getEvents(1)] as const;
  const [data, upcoming, others] = await Promise.all(asked);
  return { news: { data }, upcoming: { data: upcoming }, others: toFirstPage(others) };
}

const askForEvents = () =>
  readUntilUnchanged(
    ({ community }) => community.events,
    () => call(getEvents),
  );

function* fetchEvents() {
  yield* carryOut(
    eventsAction,
    'fetchAllEvents',
    function* () {
      const { news, upcoming, others } = yield* call(askForEvents);
      yield* put(eventsAction.fetchNewEventsSuccess(news));
      yield* put(eventsAction.fetchUpcomingEventsSuccess(upcoming));
      yield* put(eventsAction.fetchOtherEventsSuccess(others));
    },
    failedToFetchEvents,
  );
}
function* refreshEvents() {
  yield* carryOut(
    eventsAction,
    'refreshAllEvents',
    function* () {
      const { news, upcoming, others } = yield* call(askForEvents);
      yield* put(eventsAction.refreshNewEventsSuccess(news));
      yield* put(eventsAction.refreshUpcomingEventsSuccess(upcoming));
      yield* put(eventsAction.refreshOtherEventsSuccess(others));
    },
    failedToRefreshEvents,
  );
}
function* fetchNextOtherEvents() {
  const page = yield* select(eventsSelector.getNextPage);
  const next = yield* call(() => nextPage(api.getEvents, page, failedToFetchEvents));
  if (next) yield* put(eventsAction.fetchNextOtherEventsSuccess(next));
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
