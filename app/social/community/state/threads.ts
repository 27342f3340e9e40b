import type { CommunityEvent, Id, Post, PostReply } from '@core/api/types';
import { withLaterRows } from '@core/store/withLaterRows';
import { sameId } from '@core/utils/sameId';
import type { PagedList, ReplyToThread } from './actions';

// Changes to posts and events, which the server calls threads. Each can be applied twice without harm.

type Thread = { thread_id: Id };
type Person = { user_id: Id; picture?: string | null };

export const isAmong = (people: readonly Person[] | undefined, userId: Id | undefined): boolean =>
  people?.some(({ user_id }) => sameId(user_id, userId)) ?? false;

/**
 * Appends the next page, unless its number tells that the list was refreshed meanwhile. Threads that moved over from
 * the page before, because newer ones came in at the top, are left out.
 */
export function addPage<T extends Thread>(
  list: PagedList<T> | undefined,
  page: PagedList<T>,
): PagedList<T> | undefined {
  if (!list || (page.nextPage && page.nextPage !== list.nextPage + 1)) return list;
  const listed = new Set(list.data.map((thread) => String(thread.thread_id)));
  return {
    ...page,
    data: [...list.data, ...page.data.filter((thread) => !listed.has(String(thread.thread_id)))],
  };
}

/** Replaces the first page and keeps the later ones, so that residents who have scrolled to them keep their place. */
export function withFirstPage<T extends Thread>(
  list: PagedList<T> | undefined,
  first: PagedList<T>,
): PagedList<T> {
  const data = withLaterRows(first.data, list?.data, (thread) => String(thread.thread_id));
  return list && data.length > first.data.length ? { ...first, data, nextPage: list.nextPage } : first;
}

/** Returns the same list when the thread isn't in it. */
export function editThread<T extends Thread, List extends { data: T[] }>(
  list: List | undefined,
  threadId: Id,
  edit: (thread: T) => T,
): List | undefined {
  const isIt = (thread: T) => sameId(thread.thread_id, threadId);
  return list?.data.some(isIt)
    ? { ...list, data: list.data.map((thread) => (isIt(thread) ? edit(thread) : thread)) }
    : list;
}

/** Adds or removes a user, and changes the count only if that made a difference. */
function setAmong(people: Person[] = [], count = people.length, userId: Id, isIn: boolean) {
  const others = people.filter(({ user_id }) => !sameId(user_id, userId));
  const wasIn = others.length < people.length;
  if (isIn === wasIn) return { people, count };
  return isIn
    ? { people: [...people, { user_id: userId }], count: count + 1 }
    : { people: others, count: count - 1 };
}

export const setLiked =
  (userId: Id, isLiked: boolean) =>
  <P extends Partial<Post>>(post: P): P => {
    const { people, count } = setAmong(post.likes_by, post.likes, userId, isLiked);
    return { ...post, likes_by: people, likes: count };
  };

export const setAttending =
  (userId: Id, isAttending: boolean) =>
  <E extends Partial<CommunityEvent>>(event: E): E => {
    const { people, count } = setAmong(event.rsvps, event.rsvps_count, userId, isAttending);
    return { ...event, rsvps: people, rsvps_count: count };
  };

/** Counts the comments with the same author and text. */
export const countAlike = (replies: readonly PostReply[] = [], { body, user }: PostReply): number =>
  replies.filter((one) => one.body.trim() === body.trim() && sameId(one.user?.user_id, user?.user_id)).length;

/** Posts in lists come without their comments, only with how many there are. */
export const addReply =
  ({ reply, replyCount, alikeBefore }: ReplyToThread) =>
  <P extends Partial<Post>>(post: P): P => {
    const others = post.replies?.filter(({ id }) => !sameId(id, reply.id));
    const isMissing = others && countAlike(others, reply) <= alikeBefore;
    return {
      ...post,
      ...(isMissing && { replies: [...others, reply] }),
      reply_count: Math.max(post.reply_count ?? 0, replyCount),
    };
  };
