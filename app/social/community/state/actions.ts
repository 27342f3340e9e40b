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
  /** The next page was asked for and didn't come. */
  hasNextFailed?: boolean;
};

type Thread = { threadId: Id };
type UserOfThread = Thread & { userId: Id };
/** `isInDoubt`: nobody can tell yet whether it has arrived. */
export type OwnReply = PostReply & { isInDoubt?: boolean };
export type ReplyToThread = Thread & {
  reply: OwnReply;
  /** How many comments the post has with it. */
  replyCount: number;
  /** How many comments of the same author said the same before. */
  alikeBefore: number;
};

/** For a list in pages: the first page, the first page again, and the page after those that are there. */
const createPagesActions = <Name extends string, T>(name: Name) => ({
  ...createFetchActions<Name, PagedList<T>>(name),
  ...createRefreshActions<Name, PagedList<T>>(name),
  ...createFetchActions<`NEXT_${Name}`, PagedList<T>>(`NEXT_${name}`),
});

export const postsAction = {
  ...createPagesActions<'MOST_RECENT_POSTS', Post>('MOST_RECENT_POSTS'),
  ...createPagesActions<'MOST_POPULAR_POSTS', Post>('MOST_POPULAR_POSTS'),
};

/** All events are asked for at once and come as three lists. */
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
  /** What the server has of a post now, wherever it stands here. */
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
