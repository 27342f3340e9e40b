import type { CommunityEvent, Id, Post } from '@core/api/types';
import { mergeSame } from '@core/store/mergeSame';
import { sameId } from '@core/utils/sameId';
import type { CommunityAction, PagedList } from './actions';
import { addPage, countReply, editThread, setAttending, setLiked, setReply } from './threads';

declare module '@/store/state' {
  interface RootState {
    community: CommunityState;
  }
  interface SliceActions {
    community: CommunityAction;
  }
}

export type CommunityState = {
  posts: { mostRecent: PagedList<Post>; mostPopular: PagedList<Post> };
  events: {
    new: { data: CommunityEvent[] };
    upcoming: { data: CommunityEvent[] };
    others: PagedList<CommunityEvent>;
  };
  /** The last one that was opened: empty before the first. */
  singlePost: Partial<Post>;
  /** By post the comment that was refused, until it stands in its field again. */
  unsentReplies: Readonly<Record<string, string>>;
  singleEvent: Partial<CommunityEvent>;
};

const initialState: CommunityState = {
  posts: {
    mostRecent: { data: [], nextPage: 1, totalPages: 1 },
    mostPopular: { data: [], nextPage: 1, totalPages: 1 },
  },
  events: { new: { data: [] }, upcoming: { data: [] }, others: { data: [], nextPage: 0, totalPages: 1 } },
  singlePost: {},
  unsentReplies: {},
  singleEvent: {},
};

/** A post can stand in both lists and be the open one. */
function editPost(
  state: CommunityState,
  threadId: Id,
  editListed: (post: Post) => Post,
  editOpen: (post: Partial<Post>) => Partial<Post>,
): CommunityState {
  const { posts, singlePost } = state;
  return {
    ...state,
    posts: {
      mostRecent: editThread(posts.mostRecent, threadId, editListed),
      mostPopular: editThread(posts.mostPopular, threadId, editListed),
    },
    singlePost: sameId(singlePost.thread_id, threadId) ? editOpen(singlePost) : singlePost,
  };
}

function attendEvent(state: CommunityState, threadId: Id, userId: Id, isAttending: boolean): CommunityState {
  const edit = setAttending(userId, isAttending);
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

function likePost(state: CommunityState, threadId: Id, userId: Id, isLiked: boolean): CommunityState {
  const edit = setLiked(userId, isLiked);
  return editPost(state, threadId, edit, edit);
}

export function communityReducer(state = initialState, action: CommunityAction): CommunityState {
  const { posts, events } = state;
  switch (action.type) {
    case 'FETCH_MOST_RECENT_POSTS_SUCCESS':
    case 'REFRESH_MOST_RECENT_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostRecent: action.payload } };
    case 'FETCH_NEXT_MOST_RECENT_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostRecent: addPage(posts.mostRecent, action.payload) } };
    case 'FETCH_MOST_POPULAR_POSTS_SUCCESS':
    case 'REFRESH_MOST_POPULAR_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostPopular: action.payload } };
    case 'FETCH_NEXT_MOST_POPULAR_POSTS_SUCCESS':
      return { ...state, posts: { ...posts, mostPopular: addPage(posts.mostPopular, action.payload) } };

    case 'FETCH_NEW_EVENTS_SUCCESS':
    case 'REFRESH_NEW_EVENTS_SUCCESS':
      return { ...state, events: { ...events, new: action.payload } };
    case 'FETCH_UPCOMING_EVENTS_SUCCESS':
    case 'REFRESH_UPCOMING_EVENTS_SUCCESS':
      return { ...state, events: { ...events, upcoming: action.payload } };
    case 'FETCH_OTHER_EVENTS_SUCCESS':
    case 'REFRESH_OTHER_EVENTS_SUCCESS':
      return { ...state, events: { ...events, others: action.payload } };
    case 'FETCH_NEXT_OTHER_EVENTS_SUCCESS':
      return { ...state, events: { ...events, others: addPage(events.others, action.payload) } };

    case 'FETCH_SINGLE_POST_SUCCESS':
      return { ...state, singlePost: mergeSame('thread_id', state.singlePost, action.payload) };
    case 'FETCH_SINGLE_EVENT_SUCCESS':
      return { ...state, singleEvent: mergeSame('thread_id', state.singleEvent, action.payload) };

    case 'UPDATE_LIKE_POST_OPTIMISTIC':
    case 'UPDATE_UNLIKE_POST_REVERT':
      return likePost(state, action.threadId, action.userId, true);
    case 'UPDATE_UNLIKE_POST_OPTIMISTIC':
    case 'UPDATE_LIKE_POST_REVERT':
      return likePost(state, action.threadId, action.userId, false);
    case 'UPDATE_ATTEND_EVENT_OPTIMISTIC':
    case 'UPDATE_UNATTEND_EVENT_REVERT':
      return attendEvent(state, action.threadId, action.userId, true);
    case 'UPDATE_UNATTEND_EVENT_OPTIMISTIC':
    case 'UPDATE_ATTEND_EVENT_REVERT':
      return attendEvent(state, action.threadId, action.userId, false);
    case 'UPDATE_SUBMIT_REPLY_OPTIMISTIC':
      return editPost(state, action.threadId, countReply(1), setReply(action.reply, true));
    case 'UPDATE_SUBMIT_REPLY_REVERT': {
      const { threadId, reply } = action;
      const unsent = [state.unsentReplies[threadId], reply.body].filter(Boolean).join('\n');
      return {
        ...editPost(state, threadId, countReply(-1), setReply(reply, false)),
        unsentReplies: { ...state.unsentReplies, [threadId]: unsent },
      };
    }
    case 'UNSENT_REPLY_TAKEN':
      return { ...state, unsentReplies: { ...state.unsentReplies, [action.threadId]: '' } };
    default:
      return state;
  }
}
