import type { CommunityEvent, Id, Post, PostReply } from '@core/api/types';
import {
  type ActionsOf,
  asVerb,
  createFetchActions,
  createOptimisticUpdateActions,
  createRefreshActions,
} from '@core/store/actionCreator';

/** The pages loaded so far, in the server's order. */
export type PagedList<T> = {
  data: T[];
  nextPage: number;
  totalPages: number;
  /** The request for the next page has failed. */
  hasNextFailed?: boolean;
};

type Thread = { threadId: Id };
type UserOfThread = Thread & { userId: Id };
export type ReplyToThread = Thread & {
  reply: PostReply;
  /** How many comments the post has, including this one. */
  replyCount: number;
  /** How many comments with the same author and text the post had before. */
  alikeBefore: number;
};

/** For a list that loads in pages: fetch the first page, refresh it, fetch the next one. */
const createPagesActions = <Name extends string, T>(name: Name) => ({
  ...createFetchActions<Name, PagedList<T>>(name),
  ...createRefreshActions<Name, PagedList<T>>(name),
  ...createFetchActions<`NEXT_${Name}`, PagedList<T>>(`NEXT_${name}`),
});

export const postsAction = {
  ...createPagesActions<'MOST_RECENT_POSTS', Post>('MOST_RECENT_POSTS'),
  ...createPagesActions<'MOST_POPULAR_POSTS', Post>('MOST_POPULAR_POSTS'),
};

/** All events are fetched at once, as three lists. */
export const eventsAction = {
  ...createFetchActions<'ALL_EVENTS'>('ALL_EVENTS'),
  ...createRefreshActions<'ALL_EVENTS'>('ALL_EVENTS'),
  ...createFetchActions<'NEW_EVENTS', { data: CommunityEvent[] }>('NEW_EVENTS'),
  ...createRefreshActions<'NEW_EVENTS', { data: CommunityEvent[] }>('NEW_EVENTS'),
  ...createFetchActions<'UPCOMING_EVENTS', { data: CommunityEvent[] }>('UPCOMING_EVENTS'),
  ...createRefreshActions<'UPCOMING_EVENTS', { data: CommunityEvent[] }>('UPCOMING_EVENTS'),
  ...createPagesActions<'OTHER_EVENTS', CommunityEvent>('OTHER_EVENTS'),

  ...asVerb(createOptimisticUpdateActions<'ATTEND_EVENT', Thread, UserOfThread>('ATTEND_EVENT')),
  ...asVerb(createOptimisticUpdateActions<'UNATTEND_EVENT', Thread, UserOfThread>('UNATTEND_EVENT')),
};

const liking = asVerb(createOptimisticUpdateActions<'LIKE_POST', Thread, UserOfThread>('LIKE_POST'));
const unliking = asVerb(createOptimisticUpdateActions<'UNLIKE_POST', Thread, UserOfThread>('UNLIKE_POST'));

export const singlePostActions = {
  ...createFetchActions<'SINGLE_POST', Post, Thread>('SINGLE_POST'),
  ...liking,
  ...unliking,
  likePost: (threadId: Id) => liking.likePost({ threadId }),
  unlikePost: (threadId: Id) => unliking.unlikePost({ threadId }),
  /** Updates a post in every list that has it. */
  savePost: (post: Post) => ({ type: 'SAVE_POST', post }) as const,
  ...asVerb(
    createOptimisticUpdateActions<'SUBMIT_REPLY', Thread & { text: string }, ReplyToThread>('SUBMIT_REPLY'),
  ),
};

export const singleEventAction = {
  ...createFetchActions<'SINGLE_EVENT', CommunityEvent, Thread>('SINGLE_EVENT'),
  saveEvent: (event: CommunityEvent) => ({ type: 'SAVE_EVENT', event }) as const,
};

export type CommunityAction =
  | ActionsOf<typeof postsAction>
  | ActionsOf<typeof eventsAction>
  | ActionsOf<typeof singlePostActions>
  | ActionsOf<typeof singleEventAction>;
