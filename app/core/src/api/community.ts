import { rest } from './configuration';
import { get, getList, getWithHeaders, send } from './http';
import type { Schema } from './schema';
import { CommunityEvent, type Id, Post, Thread } from './types';

/** A thread's address has its id in Base64. The server needs the "=" unescaped. */
const thread = (threadId: Id) => () => encodeURIComponent(btoa(String(threadId))).replace(/%3D/g, '=');

const posts = (order: 'created_at' | 'likes') => (page: number) =>
  getWithHeaders(Post, rest`/community?page=${page}&type=feed&sort_by=${order}&sort_order=desc`);

export const community = {
  getMostRecentPosts: posts('created_at'),
  getMostPopularPosts: posts('likes'),
  getEvents(page: number) {
    const now = Math.floor(Date.now() / 1000);
    return getWithHeaders(
      CommunityEvent,
      rest`/community?page=${page}&type=event&sort_by=event_datetime&sort_order=asc&start_event_datetime=${now}`,
    );
  },
  getNewEvents: () => getList(CommunityEvent, rest`/community/new`),
  getUpcomingEvents: () => getList(CommunityEvent, rest`/community/upcoming`),

  /** The answer doesn't say whether it is a post or an event, so the caller names the type. */
  getSingleThread: <Kept extends Post | CommunityEvent>(threadId: Id) =>
    get(Thread as Schema<Kept>, rest`/community/${thread(threadId)}`),
  replyToPost: (text: string, threadId: Id) =>
    send('POST', rest`/community/${thread(threadId)}/reply`, { body: text }),
  likePost: (threadId: Id) => send('POST', rest`/community/${thread(threadId)}/like`, null),
  unlikePost: (threadId: Id) => send('DELETE', rest`/community/${thread(threadId)}/like`),
  attendEvent: (threadId: Id) => send('POST', rest`/community/${thread(threadId)}/rsvp`, null),
  unattendEvent: (threadId: Id) => send('DELETE', rest`/community/${thread(threadId)}/rsvp`),
};

export const chat = {
  /** `data` is a JSON text. */
  updateMessageData: (channelUrl: string, messageId: Id, data: string) =>
    send('PUT', rest`/chat/${channelUrl}/${messageId}/data`, { data }),
};
