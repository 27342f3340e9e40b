import type { CommunityEvent, Post } from '@core/api/types';
import { getInitialState } from '@core/store/wrappers';
import {
  type CommunityAction,
  eventsAction,
  postsAction,
  singleEventAction,
  singlePostActions,
} from './actions';
import { communityReducer, type CommunityState } from './reducer';
import { eventsSelector, postsSelector, singleEventSelector, singlePostSelector } from './selectors';

const empty = getInitialState(communityReducer);
const reduce = (before: CommunityState, ...actions: CommunityAction[]) =>
  actions.reduce((state, action) => communityReducer(state, action), before);

const post = (thread_id: number, fields: Partial<Post> = {}): Post => ({
  thread_id,
  title: `Post ${thread_id}`,
  likes: 1,
  likes_by: [{ user_id: 7 }],
  reply_count: 0,
  replies: [],
  ...fields,
});
const event = (thread_id: number, fields: Partial<CommunityEvent> = {}): CommunityEvent => ({
  thread_id,
  rsvps: [{ user_id: 7, picture: 'ada.png' }],
  rsvps_count: 1,
  ...fields,
});
const page = <T>(data: T[], nextPage = 2, totalPages = 3) => ({ data, nextPage, totalPages });

const feed = reduce(
  empty,
  postsAction.fetchMostRecentPostsSuccess(page([post(1), post(2)])),
  postsAction.fetchMostPopularPostsSuccess(page([post(2)])),
  singlePostActions.fetchSinglePostSuccess(post(2)),
  eventsAction.fetchNewEventsSuccess({ data: [event(3)] }),
  eventsAction.fetchOtherEventsSuccess(page([event(3), event(4)])),
  singleEventAction.fetchSingleEventSuccess(event(3)),
);
const reply = { id: 'temp', body: 'Hello' };

describe('an edit shows wherever the post or event stands, and its revert takes exactly that back', () => {
  const { likePostOptimistic, likePostRevert, submitReplyOptimistic, submitReplyRevert } = singlePostActions;
  const { attendEventOptimistic, attendEventRevert } = eventsAction;
  const edits: [string, CommunityAction, CommunityAction, (state: CommunityState) => unknown][] = [
    [
      'like',
      likePostOptimistic({ threadId: '2', userId: 8 }),
      likePostRevert({ threadId: '2', userId: 8 }),
      ({ posts, singlePost }) => [
        posts.mostRecent.data[1]?.likes,
        posts.mostPopular.data[0]?.likes,
        singlePost.likes,
      ],
    ],
    [
      'reply',
      submitReplyOptimistic({ threadId: 2, reply }),
      submitReplyRevert({ threadId: 2, reply }),
      ({ posts, singlePost }) => [
        posts.mostRecent.data[1]?.reply_count,
        posts.mostPopular.data[0]?.reply_count,
        singlePost.replies?.length,
      ],
    ],
    [
      'RSVP',
      attendEventOptimistic({ threadId: 3, userId: 8 }),
      attendEventRevert({ threadId: 3, userId: 8 }),
      ({ events, singleEvent }) => [
        events.new.data[0]?.rsvps_count,
        events.others.data[0]?.rsvps_count,
        singleEvent.rsvps_count,
      ],
    ],
  ];
  test.each(edits)('%s', (_, edit, revert, countsOf) => {
    const counts = countsOf(feed) as number[];
    const edited = reduce(feed, edit);
    expect(countsOf(edited)).toEqual(counts.map((count) => count + 1));
    expect(edited.posts.mostRecent.data[0]).toBe(feed.posts.mostRecent.data[0]);
    expect(edited.events.others.data[1]).toBe(feed.events.others.data[1]);
    expect(reduce(edited, revert)).toEqual({ ...feed, unsentReplies: expect.anything() });
  });
});

test('a list that knows of a like already does not count it twice', () => {
  const stale = reduce(
    feed,
    postsAction.refreshMostPopularPostsSuccess(page([post(2, { likes: 0, likes_by: [] })])),
  );
  const liked = reduce(stale, singlePostActions.likePostOptimistic({ threadId: 2, userId: 7 }));
  expect(liked.posts.mostRecent.data[1]?.likes).toBe(1);
  expect(liked.posts.mostPopular.data[0]?.likes).toBe(1);
});

test('edits of another post or event leave the open one alone', () => {
  const edited = reduce(
    feed,
    singlePostActions.submitReplyOptimistic({ threadId: 1, reply }),
    singlePostActions.likePostOptimistic({ threadId: 1, userId: 8 }),
    eventsAction.attendEventOptimistic({ threadId: 4, userId: 8 }),
  );
  expect(edited.singlePost).toBe(feed.singlePost);
  expect(edited.singleEvent).toBe(feed.singleEvent);
});

test('the open post keeps what a partial answer lacks, but nothing of the post before', () => {
  const { fetchSinglePostSuccess } = singlePostActions;
  const partial = { thread_id: '2', title: 'New title' };
  const getPost = (community: CommunityState) => singlePostSelector.getSinglePost({ community });
  expect(getPost(reduce(feed, fetchSinglePostSuccess(partial)))).toEqual({ ...post(2), ...partial });
  expect(getPost(reduce(feed, fetchSinglePostSuccess({ thread_id: 5 })))).toEqual({ thread_id: 5 });
  const community = reduce(feed, singleEventAction.fetchSingleEventSuccess({ thread_id: 5 }));
  expect(singleEventSelector.isAttendingEvent({ community }, 7)).toBe(false);
});

test('the next page follows the last one, without what moved over from it', () => {
  const { fetchNextMostRecentPostsSuccess } = postsAction;
  const grown = reduce(feed, fetchNextMostRecentPostsSuccess(page([post(2), post(3)], 3)));
  const idsOf = (community: CommunityState) =>
    postsSelector.getMostRecentPosts({ community }).map(({ thread_id }) => thread_id);
  expect(idsOf(grown)).toEqual([1, 2, 3]);
  const late = reduce(
    grown,
    postsAction.refreshMostRecentPostsSuccess(page([post(9)])),
    fetchNextMostRecentPostsSuccess(page([post(4)], 4)),
  );
  expect(idsOf(late)).toEqual([9]);
  expect(postsSelector.getMostRecentPostsNextPage({ community: late })).toBe(2);
});

test('events stand under their month', () => {
  const at = (day: string) => new Date(`${day}T12:00`).getTime() / 1000;
  const community = reduce(
    empty,
    eventsAction.fetchOtherEventsSuccess(
      page([
        event(1, { event_datetime: at('2026-12-31') }),
        event(2, { event_datetime: at('2027-01-02') }),
        event(3, { event_datetime: at('2027-01-03') }),
      ]),
    ),
  );
  const months = eventsSelector.getEvents({ community });
  expect(Object.entries(months).map(([month, events]) => [month, events.length])).toEqual([
    ['December', 1],
    ['January', 2],
  ]);
  expect(eventsSelector.getEvents({ community: { ...community } })).toBe(months);
});
