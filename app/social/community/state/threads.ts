import type { CommunityEvent, Id, Post, PostReply } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import type { PagedList } from './actions';

// Changes of posts and events, which are both threads. An edit and its revert are each other's opposite.

type Thread = { thread_id: Id };
type Person = { user_id: Id; picture?: string | null };

export const isAmong = (people: readonly Person[] | undefined, userId: Id | undefined): boolean =>
  people?.some(({ user_id }) => sameId(user_id, userId)) ?? false;

/**
 * Adds the page that follows. A late answer that doesn't follow any more is dropped, and so is what moved over from
 * the page before, because something new came in at the top.
 */
export function addPage<T extends Thread>(list: PagedList<T>, page: PagedList<T>): PagedList<T> {
  if (page.nextPage !== list.nextPage + 1) return list;
  const listed = new Set(list.data.map((thread) => String(thread.thread_id)));
  return {
    ...page,
    data: [...list.data, ...page.data.filter((thread) => !listed.has(String(thread.thread_id)))],
  };
}

/** A list without that thread stays the same list. */
export function editThread<T extends Thread, List extends { data: T[] }>(
  list: List,
  threadId: Id,
  edit: (thread: T) => T,
): List {
  const isIt = (thread: T) => sameId(thread.thread_id, threadId);
  return list.data.some(isIt)
    ? { ...list, data: list.data.map((thread) => (isIt(thread) ? edit(thread) : thread)) }
    : list;
}

/**
 * Puts a user among the people of a thread or takes him away. The count moves only when that changes something, since
 * one list may know already what another doesn't.
 */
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

/** The lists show how many replies a post has, not which. */
export const countReply =
  (change: 1 | -1) =>
  (post: Post): Post => ({ ...post, reply_count: (post.reply_count ?? 0) + change });

export const setReply =
  (reply: PostReply, isThere: boolean) =>
  (post: Partial<Post>): Partial<Post> => {
    const { replies = [], reply_count = replies.length } = post;
    const others = replies.filter(({ id }) => !sameId(id, reply.id));
    const wasThere = others.length < replies.length;
    return {
      ...post,
      replies: isThere ? [...others, reply] : others,
      reply_count: reply_count + Number(isThere) - Number(wasThere),
    };
  };
