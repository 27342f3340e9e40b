import { api } from '@core/api';
import type { Paged, Post } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { carryOut } from '@/store/carryOut';
import { call, put, select, takeLatest, type Watcher } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { eventsAction, postsAction } from './actions';
import { toFirstPage, toPagedList } from './pages';
import { eventsSelector, postsSelector } from './selectors';

const log = createLoggerWithTag('Community');

function* firstPage<T>(ask: (page: number) => Promise<Paged<T>>) {
  return toFirstPage(yield* call(() => ask(1)));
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
const askRecent = (page: number): Promise<Paged<Post>> => api.getMostRecentPosts(page);
const askPopular = (page: number): Promise<Paged<Post>> => api.getMostPopularPosts(page);

function* fetchMostRecentPosts() {
  yield* carryOut(postsAction, 'fetchMostRecentPosts', () => firstPage(askRecent), failedToFetchPosts);
}
function* refreshMostRecentPosts() {
  yield* carryOut(postsAction, 'refreshMostRecentPosts', () => firstPage(askRecent), failedToRefreshPosts);
}
function* fetchNextMostRecentPosts() {
  const page = yield* select(postsSelector.getMostRecentPostsNextPage);
  const next = yield* call(() => nextPage(askRecent, page, failedToFetchPosts));
  if (next) yield* put(postsAction.fetchNextMostRecentPostsSuccess(next));
}

function* fetchMostPopularPosts() {
  yield* carryOut(postsAction, 'fetchMostPopularPosts', () => firstPage(askPopular), failedToFetchPosts);
}
function* refreshMostPopularPosts() {
  yield* carryOut(postsAction, 'refreshMostPopularPosts', () => firstPage(askPopular), failedToRefreshPosts);
}
function* fetchNextMostPopularPosts() {
  const page = yield* select(postsSelector.getMostPopularPostsNextPage);
  const next = yield* call(() => nextPage(askPopular, page, failedToFetchPosts));
  if (next) yield* put(postsAction.fetchNextMostPopularPostsSuccess(next));
}

/** Three lists that come together or not at all. */
async function askForEvents() {
  const asked = [api.getNewEvents(), api.getUpcomingEvents(), api.getEvents(1)] as const;
  const [data, upcoming, others] = await Promise.all(asked);
  return { news: { data }, upcoming: { data: upcoming }, others: toFirstPage(others) };
}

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
  takeLatest('FETCH_MOST_RECENT_POSTS', fetchMostRecentPosts),
  takeLatest('REFRESH_MOST_RECENT_POSTS', refreshMostRecentPosts),
  takeLatest('FETCH_NEXT_MOST_RECENT_POSTS', fetchNextMostRecentPosts),
  takeLatest('FETCH_MOST_POPULAR_POSTS', fetchMostPopularPosts),
  takeLatest('REFRESH_MOST_POPULAR_POSTS', refreshMostPopularPosts),
  takeLatest('FETCH_NEXT_MOST_POPULAR_POSTS', fetchNextMostPopularPosts),
  takeLatest('FETCH_ALL_EVENTS', fetchEvents),
  takeLatest('REFRESH_ALL_EVENTS', refreshEvents),
  takeLatest('FETCH_NEXT_OTHER_EVENTS', fetchNextOtherEvents),
];
