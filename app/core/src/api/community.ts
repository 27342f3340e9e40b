import { rest, type Token } from './configuration';
import { del, get, getList, getWithHeaders, post, put } from './http';
import type { CommunityEvent, Id, Post, PostReply } from './types';

/** A thread stands in its address as the Base64 of its id, whose "=" the server wants to see as they are. */
const thread = (threadId: Id) => () => encodeURIComponent(btoa(String(threadId))).replace(/%3D/g, '=');

const posts = (order: 'created_at' | 'likes') => (token: Token, page: number) =>
  getWithHeaders<Post>(rest`/community?page=${page}&type=feed&sort_by=${order}&sort_order=desc`, token);

export const community = {
  getMostRecentPosts: posts('created_at'),
  getMostPopularPosts: posts('likes'),
  getEvents: (token: Token, page: number) => {
    const now = Math.floor(Date.now() / 1000);
    return getWithHeaders<CommunityEvent>(
      rest`/community?page=${page}&type=event&sort_by=event_datetime&sort_order=asc&start_event_datetime=${now}`,
      token,
    );
  },
  getNewEvents: (token: Token) => getList<CommunityEvent>(rest`/community/new`, token),
  getUpcomingEvents: (token: Token) => getList<CommunityEvent>(rest`/community/upcoming`, token),

  getSingleThread: <Thread extends Post | CommunityEvent>(token: Token, threadId: Id) =>
    get<Thread>(rest`/community/${thread(threadId)}`, token),
  replyToPost: (token: Token, text: string, threadId: Id) =>
    post<PostReply>(rest`/community/${thread(threadId)}/reply`, { body: text }, token),
  likePost: (token: Token, threadId: Id) =>
    post<unknown>(rest`/community/${thread(threadId)}/like`, null, token),
  unlikePost: (token: Token, threadId: Id) => del<unknown>(rest`/community/${thread(threadId)}/like`, token),
  attendEvent: (token: Token, threadId: Id) =>
    post<unknown>(rest`/community/${thread(threadId)}/rsvp`, null, token),
  unattendEvent: (token: Token, threadId: Id) =>
    del<unknown>(rest`/community/${thread(threadId)}/rsvp`, token),
};

export const chat = {
  /** `data` is a JSON text. */
  updateMessageData: (channelUrl: string, messageId: Id, data: string, token: Token) =>
    put<unknown>(rest`/chat/${channelUrl}/${messageId}/data`, { data }, token),
};
