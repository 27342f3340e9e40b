import { createSelector } from 'reselect';
import type { CommunityEvent, Id } from '@core/api/types';
import {
  createHasFailedSelector,
  createIsFetchingSelector,
  createIsRefreshingSelector,
} from '@core/store/status';
import { sameId } from '@core/utils/sameId';
import { time } from '@core/utils/time';
import { createShown } from '@/store/edits/createShown';
import type { RootState } from '@/store/state';
import { communityReducer } from './reducer';
import { isAmong } from './threads';

type State = Pick<RootState, 'community' | 'edits'>;

const getCommunity = createShown(({ community }: State) => community, communityReducer);
const getPosts = (state: State) => getCommunity(state).posts;
const getEvents = (state: State) => getCommunity(state).events;

/** By the month's name, in the order of the events. Events a year apart share a month. */
function groupByMonth(events: readonly CommunityEvent[] | undefined) {
  if (!events) return undefined;
  const months: Record<string, CommunityEvent[]> = {};
  for (const event of events)
    (months[time.getMonthNameFromTimeStamp(event.event_datetime ?? 0)] ??= []).push(event);
  return months;
}

// Lists are `undefined` until they have loaded.

export const postsSelector = {
  getMostRecentPosts: (state: State) => getPosts(state).mostRecent?.data,
  getMostRecentPostsNextPage: (state: State) => getPosts(state).mostRecent?.nextPage ?? 1,
  getMostRecentPostsTotalPages: (state: State) => getPosts(state).mostRecent?.totalPages ?? 1,
  isFetchingMostRecentPosts: createIsFetchingSelector('MOST_RECENT_POSTS'),
  isRefreshingMostRecentPosts: createIsRefreshingSelector('MOST_RECENT_POSTS'),
  haveMostRecentPostsFailed: createHasFailedSelector('MOST_RECENT_POSTS'),
  isFetchingNextMostRecentPosts: createIsFetchingSelector('NEXT_MOST_RECENT_POSTS'),
  haveNextMostRecentPostsFailed: (state: State) => !!getPosts(state).mostRecent?.hasNextFailed,

  getMostPopularPosts: (state: State) => getPosts(state).mostPopular?.data,
  getMostPopularPostsNextPage: (state: State) => getPosts(state).mostPopular?.nextPage ?? 1,
  getMostPopularPostsTotalPages: (state: State) => getPosts(state).mostPopular?.totalPages ?? 1,
  isFetchingMostPopularPosts: createIsFetchingSelector('MOST_POPULAR_POSTS'),
  isRefreshingMostPopularPosts: createIsRefreshingSelector('MOST_POPULAR_POSTS'),
  haveMostPopularPostsFailed: createHasFailedSelector('MOST_POPULAR_POSTS'),
  isFetchingNextMostPopularPosts: createIsFetchingSelector('NEXT_MOST_POPULAR_POSTS'),
  haveNextMostPopularPostsFailed: (state: State) => !!getPosts(state).mostPopular?.hasNextFailed,
};

export const eventsSelector = {
  getNewEvents: (state: State) => getEvents(state).new?.data,
  getUpcomingEvents: (state: State) => getEvents(state).upcoming?.data,
  getEvents: createSelector([(state: State) => getEvents(state).others?.data], groupByMonth),
  getNextPage: (state: State) => getEvents(state).others?.nextPage ?? 0,
  getNumberOfPages: (state: State) => getEvents(state).others?.totalPages ?? 1,
  isFetchingEvents: createIsFetchingSelector('ALL_EVENTS'),
  isRefreshingEvents: createIsRefreshingSelector('ALL_EVENTS'),
  haveEventsFailed: createHasFailedSelector('ALL_EVENTS'),
  isFetchingNextEvents: createIsFetchingSelector('NEXT_OTHER_EVENTS'),
  haveNextEventsFailed: (state: State) => !!getEvents(state).others?.hasNextFailed,
};

/** The store holds only the thread that was opened last. */
const ifItIs = <Thread extends { thread_id?: Id }>(held: Thread, threadId: Id) =>
  sameId(held.thread_id, threadId) ? held : undefined;

export const singlePostSelector = {
  getSinglePost: (state: State, threadId: Id) => ifItIs(getCommunity(state).singlePost, threadId),
  hasLikedPost: (state: State, userId: Id | undefined) =>
    isAmong(getCommunity(state).singlePost.likes_by, userId),
  hasFailed: createHasFailedSelector('SINGLE_POST'),
};

export const singleEventSelector = {
  getSingleEvent: (state: State, threadId: Id) => ifItIs(getCommunity(state).singleEvent, threadId),
  isAttendingEvent: (state: State, userId: Id | undefined) =>
    isAmong(getCommunity(state).singleEvent.rsvps, userId),
  hasFailed: createHasFailedSelector('SINGLE_EVENT'),
};
