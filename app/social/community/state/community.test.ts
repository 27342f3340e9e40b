import type { CommunityEvent, Post } from '@core/api/types';
import { getInitialState } from '@core/store/wrappers';
import {
  type CommunityAction,
  eventsAction,
  postsAction,
  singleEventAction,
  singlePostActions,
} from './actions';
import { toPagedList } from './pages';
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
const ownReply = (id: string, replyCount: number, alikeBefore = 0) =>
  singlePostActions.submitReplyOptimistic({
    threadId: 2,
    reply: { id, body: 'Hello', user: { user_id: 8 } },
    replyCount,
    alikeBefore,
  });

describe('an edit shows wherever the post or event stands, and once where the server has it already', () => {
  const edits: [string, CommunityAction, (state: CommunityState) => unknown][] = [
    [
      'like',
      singlePostActions.likePostOptimistic({ threadId: '2', userId: 8 }),
      ({ posts, singlePost }) => [
        posts.mostRecent?.data[1]?.likes,
        posts.mostPopular?.data[0]?.likes,
        singlePost.likes,
      ],
    ],
    [
      'reply',
      ownReply('temp', 1),
      ({ posts, singlePost }) => [
        posts.mostRecent?.data[1]?.reply_count,
        posts.mostPopular?.data[0]?.reply_count,
        singlePost.replies?.length,
      ],
    ],
    [
      'RSVP',
      eventsAction.attendEventOptimistic({ threadId: 3, userId: 8 }),
      ({ events, singleEvent }) => [
        events.new?.data[0]?.rsvps_count,
        events.others?.data[0]?.rsvps_count,
        singleEvent.rsvps_count,
      ],
    ],
  ];
  test.each(edits)('%s', (_, edit, countsOf) => {
    const counts = countsOf(feed) as number[];
    const edited = reduce(feed, edit);
    expect(countsOf(edited)).toEqual(counts.map((count) => count + 1));
    expect(countsOf(reduce(edited, edit))).toEqual(countsOf(edited));
    expect(edited.posts.mostRecent?.data[0]).toBe(feed.posts.mostRecent?.data[0]);
    expect(edited.events.others?.data[1]).toBe(feed.events.others?.data[1]);
  });
});

test('a comment that the server has already is not shown twice, and a second one with the same words is', () => {
  const read = post(2, {
    reply_count: 1,
    replies: [{ id: 77, body: 'Hello', user: { user_id: '8' }, inserted_at: '2026-03-01T10:00:00Z' }],
  });
  const { singlePost, posts } = reduce(
    feed,
    singlePostActions.savePost(read),
    ownReply('first', 1),
    ownReply('second', 2, 1),
  );
  expect(singlePost.replies?.map(({ id }) => id)).toEqual([77, 'second']);
  expect([singlePost.reply_count, posts.mostPopular?.data[0]?.reply_count]).toEqual([2, 2]);
});

test('the first comment shows on a post that came without a list of them', () => {
  const bare = reduce(empty, singlePostActions.fetchSinglePostSuccess({ thread_id: 2 }));
  expect(reduce(bare, ownReply('first', 1)).singlePost.replies).toMatchObject([{ id: 'first' }]);
});

test('edits of another post or event leave the open one alone', () => {
  const edited = reduce(
    feed,
    singlePostActions.likePostOptimistic({ threadId: 1, userId: 8 }),
    eventsAction.attendEventOptimistic({ threadId: 4, userId: 8 }),
  );
  expect(edited.singlePost).toBe(feed.singlePost);
  expect(edited.singleEvent).toBe(feed.singleEvent);
});

test('the open post keeps what a partial answer lacks, but nothing of the post before', () => {
  const { fetchSinglePostSuccess } = singlePostActions;
  const partial = { thread_id: '2', title: 'New title' };
  const getPost = (community: CommunityState, threadId: number) =>
    singlePostSelector.getSinglePost({ community, edits: [] }, threadId);
  expect(getPost(reduce(feed, fetchSinglePostSuccess(partial)), 2)).toEqual({ ...post(2), ...partial });
  expect(getPost(reduce(feed, fetchSinglePostSuccess({ thread_id: 5 })), 5)).toEqual({
    thread_id: 5,
    replies: [],
  });
  expect(getPost(feed, 5)).toBeUndefined();
  const community = reduce(feed, singleEventAction.fetchSingleEventSuccess({ thread_id: 5 }));
  expect(singleEventSelector.isAttendingEvent({ community, edits: [] }, 7)).toBe(false);
});

test.each([
  ['with a new post', [9, 1, 2], [9, 1, 2, 3, 4], 3],
  ['without a deleted one', [1, 3], [1, 3, 4], 3],
  ['with nothing in common', [8, 9], [8, 9], 2],
  ['that is empty', [], [], 2],
])('a first page %s, read again, keeps the later ones in their place', (_, first, shown, nextPage) => {
  const { fetchMostRecentPostsSuccess, fetchNextMostRecentPostsSuccess } = postsAction;
  const list = reduce(
    empty,
    fetchMostRecentPostsSuccess(page([post(1), post(2)])),
    fetchNextMostRecentPostsSuccess(page([post(3), post(4)], 3)),
    fetchMostRecentPostsSuccess(page(first.map((id) => post(id)))),
  ).posts.mostRecent;
  expect(list?.data.map(({ thread_id }) => thread_id)).toEqual(shown);
  expect(list?.nextPage).toBe(nextPage);
});

test('the next page follows the last one, without what moved over from it', () => {
  const { fetchNextMostRecentPostsSuccess } = postsAction;
  const grown = reduce(feed, fetchNextMostRecentPostsSuccess(page([post(2), post(3)], 3)));
  const idsOf = (community: CommunityState) =>
    postsSelector.getMostRecentPosts({ community, edits: [] })?.map(({ thread_id }) => thread_id);
  expect(idsOf(grown)).toEqual([1, 2, 3]);
  const late = reduce(
    grown,
    postsAction.refreshMostRecentPostsSuccess(page([post(9)])),
    fetchNextMostRecentPostsSuccess(page([post(4)], 4)),
  );
  expect(idsOf(late)).toEqual([9]);
  expect(postsSelector.getMostRecentPostsNextPage({ community: late, edits: [] })).toBe(2);
});

test('a page without its number is shown, and is the last one', () => {
  const next = toPagedList({ data: [post(3)], headers: { 'total-pages': '3' } });
  const list = reduce(feed, postsAction.fetchNextMostRecentPostsSuccess(next)).posts.mostRecent;
  expect(list?.data.map(({ thread_id }) => thread_id)).toEqual([1, 2, 3]);
  expect(list && list.nextPage <= list.totalPages).toBe(false);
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
  const months = eventsSelector.getEvents({ community, edits: [] });
  expect(Object.entries(months ?? {}).map(([month, events]) => [month, events.length])).toEqual([
    ['December', 1],
    ['January', 2],
  ]);
  expect(eventsSelector.getEvents({ community: { ...community }, edits: [] })).toBe(months);
});
