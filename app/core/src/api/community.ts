import { rest } from './configuration';
import { del, get, getList, getWithHeaders, post, put } from './http';
import type { CommunityEvent, Id, Post, PostReply } from './types';

/** A thread stands in its address as the Base64 of its id, whose "=" the server wants to see as they are. */
const thread = (threadId: Id) => () => encodeURIComponent(btoa(String(threadId))).replace(/%3D/g, '=');

const posts = (order: 'created_at' | 'likes') => (page: number) =>
  getWithHeaders<Post>(rest`/community?page=${page}&type=feed&sort_by=${order}&sort_order=desc`);

export const community = {
  getMostRecentPosts: posts('created_at'),
  getMostPopularPosts: posts('likes'),
  getEvents(page: number) {
    const now = Math.floor(Date.now() / 1000);
    return getWithHeaders<CommunityEvent>(
      rest`/community?page=${page}&type=event&sort_by=event_datetime&sort_order=asc&start_event_datetime=${now}`,
    );
  },
  getNewEvents: () => getList<CommunityEvent>(rest`/community/new`),
  getUpcomingEvents: () => getList<CommunityEvent>(rest`/community/upcoming`),

  getSingleThread: <Thread extends Post | CommunityEvent>(threadId: Id) =>
    get<Thread>(rest`/community/${thread(threadId)}`),
  replyToPost: (text: string, threadId: Id) =>
    post<PostReply>(rest`/community/${thread(threadId)}/reply`, { body: text }),
  likePost: (threadId: Id) => post<unknown>(rest`/community/${thread(threadId)}/like`, null),
  unlikePost: (threadId: Id) => del<unknown>(rest`/community/${thread(threadId)}/like`),
  attendEvent: (threadId: Id) => post<unknown>(rest`/community/${thread(threadId)}/rsvp`, null),
  unattendEvent: (threadId: Id) => del<unknown>(rest`/community/${thread(threadId)}/rsvp`),
};

export const chat = {
  /** `data` is a JSON text. */
  updateMessageData: (channelUrl: string, messageId: Id, data: string) =>
    put<unknown>(rest`/chat/${channelUrl}/${messageId}/data`, { data }),
};
