import type { CommunityEvent, Id, Post } from '@core/api/types';
import { mergeSame } from '@core/store/mergeSame';
import { sameId } from '@core/utils/sameId';
import type { CommunityAction, PagedList } from './actions';
import { addPage, addReply, editThread, setAttending, setLiked, withFirstPage } from './threads';

declare module '@/store/state' {
  interface RootState {
    community: CommunityState;
  }
  interface SliceActions {
    community: CommunityAction;
  }
}

/** Lists are `undefined` until they have loaded. */
export type CommunityState = {
  posts: { mostRecent?: PagedList<Post>; mostPopular?: PagedList<Post> };
  events: {
    new?: { data: CommunityEvent[] };
    upcoming?: { data: CommunityEvent[] };
    others?: PagedList<CommunityEvent>;
  };
  /** The post that was opened last. */
  singlePost: Partial<Post>;
  singleEvent: Partial<CommunityEvent>;
};

const initialState: CommunityState = { posts: {}, events: {}, singlePost: {}, singleEvent: {} };

const withoutNext = <List extends object>(list: List | undefined) => list && { ...list, hasNextFailed: true };

/** A post can be in both lists and be the open one. */
function editPost(
  state: CommunityState,
  threadId: Id,
  edit: <P extends Partial<Post>>(post: P) => P,
): CommunityState {
  const { posts, singlePost } = state;
  return {
    ...state,
    posts: {
      mostRecent: editThread(posts.mostRecent, threadId, edit<Post>),
      mostPopular: editThread(posts.mostPopular, threadId, edit<Post>),
    },
    singlePost: sameId(singlePost.thread_id, threadId) ? edit(singlePost) : singlePost,
  };
}

function editEvent(
  state: CommunityState,
  threadId: Id,
  edit: <E extends Partial<CommunityEvent>>(event: E) => E,
): CommunityState {
  const { events, singleEvent } = state;
  return {
    ...state,
    events: {
      new: editThread(events.new, threadId, edit<CommunityEvent>),
      upcoming: editThread(events.upcoming, threadId, edit<CommunityEvent>),
      others: editThread(events.others, threadId, edit<CommunityEvent>),
    },
    singleEvent: sameId(singleEvent.thread_id, threadId) ? edit(singleEvent) : singleEvent,
  };
}

const savePost = (state: CommunityState, post: Post) =>
  editPost(state, post.thread_id, (held) => ({ ...held, ...post }));
const saveEvent = (state: CommunityState, event: CommunityEvent) =>
  editEvent(state, event.thread_id, (held) => ({ ...held, ...event }));

export function communityReducer(state = initialState, action: CommunityAction): CommunityState {
  const { posts, events } = state;
  switch (action.type) {
    case 'FETCH_MOST_RECENT_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostRecent: withFirstPage(posts.mostRecent, action.payload) } };
    case 'REFRESH_MOST_RECENT_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostRecent: action.payload } };
    case 'FETCH_NEXT_MOST_RECENT_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostRecent: addPage(posts.mostRecent, action.payload) } };
    case 'FETCH_NEXT_MOST_RECENT_POSTS_ERROR':
      return { ...state, posts: { ...posts, mostRecent: withoutNext(posts.mostRecent) } };
    case 'FETCH_MOST_POPULAR_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostPopular: withFirstPage(posts.mostPopular, action.payload) } };
    case 'REFRESH_MOST_POPULAR_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostPopular: action.payload } };
    case 'FETCH_NEXT_MOST_POPULAR_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostPopular: addPage(posts.mostPopular, action.payload) } };
    case 'FETCH_NEXT_MOST_POPULAR_POSTS_ERROR':
      return { ...state, posts: { ...posts, mostPopular: withoutNext(posts.mostPopular) } };

    case 'FETCH_NEW_EVENTS_SUCCESS':
    case 'REFRESH_NEW_EVENTS_SUCCESS':
      return { ...state, events: { ...events, new: action.payload } };
    case 'FETCH_UPCOMING_EVENTS_SUCCESS':
    case 'REFRESH_UPCOMING_EVENTS_SUCCESS':
      return { ...state, events: { ...events, upcoming: action.payload } };
    case 'FETCH_OTHER_EVENTS_SUCCESS':
      return { ...state, events: { ...events, others: withFirstPage(events.others, action.payload) } };
    case 'REFRESH_OTHER_EVENTS_SUCCESS':
      return { ...state, events: { ...events, others: action.payload } };
    case 'FETCH_NEXT_OTHER_EVENTS_SUCCESS':
      return { ...state, events: { ...events, others: addPage(events.others, action.payload) } };
    case 'FETCH_NEXT_OTHER_EVENTS_ERROR':
      return { ...state, events: { ...events, others: withoutNext(events.others) } };

    case 'FETCH_SINGLE_POST_SUCCESS': {
      const post = mergeSame('thread_id', state.singlePost, action.payload);
      const singlePost = { replies: [], ...post }; // without comments it may come without a list of them
      return savePost({ ...state, singlePost }, action.payload);
    }
    case 'SAVE_POST':
      return savePost(state, action.post);
    case 'FETCH_SINGLE_EVENT_SUCCESS': {
      const singleEvent = mergeSame('thread_id', state.singleEvent, action.payload);
      return saveEvent({ ...state, singleEvent }, action.payload);
    }
    case 'SAVE_EVENT':
      return saveEvent(state, action.event);

    case 'UPDATE_LIKE_POST_OPTIMISTIC':
      return editPost(state, action.threadId, setLiked(action.userId, true));
    case 'UPDATE_UNLIKE_POST_OPTIMISTIC':
      return editPost(state, action.threadId, setLiked(action.userId, false));
    case 'UPDATE_ATTEND_EVENT_OPTIMISTIC':
      return editEvent(state, action.threadId, setAttending(action.userId, true));
    case 'UPDATE_UNATTEND_EVENT_OPTIMISTIC':
      return editEvent(state, action.threadId, setAttending(action.userId, false));
    case 'UPDATE_SUBMIT_REPLY_OPTIMISTIC':
      return editPost(state, action.threadId, addReply(action));
    default:
      return state;
  }
}
