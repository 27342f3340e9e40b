import { createSelector } from 'reselect';
import type { CommunityEvent, Id } from '@core/api/types';
import {
  createHasFailedSelector,
  createIsFetchingSelector,
  createIsRefreshingSelector,
} from '@core/store/status';
import { time } from '@core/utils/time';
import type { RootState } from '@/store/state';
import { isAmong } from './threads';

type State = Pick<RootState, 'community'>;

/** Months in the order in which they first occur. Events a year apart share their month. */
function groupByMonth(events: readonly CommunityEvent[]): Record<string, CommunityEvent[]> {
  const months: Record<string, CommunityEvent[]> = {};
  for (const event of events)
    (months[time.getMonthNameFromTimeStamp(event.event_datetime ?? 0)] ??= []).push(event);
  return months;
}

export const postsSelector = {
  getMostRecentPosts: ({ community }: State) => community.posts.mostRecent.data,
  getMostRecentPostsNextPage: ({ community }: State) => community.posts.mostRecent.nextPage,
  getMostRecentPostsTotalPages: ({ community }: State) => community.posts.mostRecent.totalPages,
  isFetchingMostRecentPosts: createIsFetchingSelector('MOST_RECENT_POSTS'),
  isRefreshingMostRecentPosts: createIsRefreshingSelector('MOST_RECENT_POSTS'),
  haveMostRecentPostsFailed: createHasFailedSelector('MOST_RECENT_POSTS'),

  getMostPopularPosts: ({ community }: State) => community.posts.mostPopular.data,
  getMostPopularPostsNextPage: ({ community }: State) => community.posts.mostPopular.nextPage,
  getMostPopularPostsTotalPages: ({ community }: State) => community.posts.mostPopular.totalPages,
  isFetchingMostPopularPosts: createIsFetchingSelector('MOST_POPULAR_POSTS'),
  isRefreshingMostPopularPosts: createIsRefreshingSelector('MOST_POPULAR_POSTS'),
  haveMostPopularPostsFailed: createHasFailedSelector('MOST_POPULAR_POSTS'),
};

export const eventsSelector = {
  getNewEvents: ({ community }: State) => community.events.new.data,
  getUpcomingEvents: ({ community }: State) => community.events.upcoming.data,
  getEvents: createSelector([({ community }: State) => community.events.others.data], groupByMonth),
  getNextPage: ({ community }: State) => community.events.others.nextPage,
  getNumberOfPages: ({ community }: State) => community.events.others.totalPages,
  isFetchingEvents: createIsFetchingSelector('ALL_EVENTS'),
  isRefreshingEvents: createIsRefreshingSelector('ALL_EVENTS'),
  haveEventsFailed: createHasFailedSelector('ALL_EVENTS'),
};

export const singlePostSelector = {
  getSinglePost: ({ community }: State) => community.singlePost,
  getThreadId: ({ community }: State) => community.singlePost.thread_id ?? '',
  hasLikedPost: ({ community }: State, userId: Id | undefined) =>
    isAmong(community.singlePost.likes_by, userId),
  getUnsentReply: ({ community }: State, threadId: Id) => community.unsentReplies[threadId] ?? '',
  hasFailed: createHasFailedSelector('SINGLE_POST'),
};

export const singleEventSelector = {
  getSingleEvent: ({ community }: State) => community.singleEvent,
  isAttendingEvent: ({ community }: State, userId: Id | undefined) =>
    isAmong(community.singleEvent.rsvps, userId),
  hasFailed: createHasFailedSelector('SINGLE_EVENT'),
};
