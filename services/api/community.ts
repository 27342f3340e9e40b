import type { CommunityEvent, Id, Post } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { textOf } from '../http/body';
import { pageOf, Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import { lookUp } from '../state/records';
import { fullName } from './people';

const PAGE = 10;
/** The numbers of events in the lists "new" and "upcoming". */
const NEW = 2;
const UPCOMING = 3;

const writePost = ({ replies = [], ...post }: Post): Post => ({
  ...post,
  likes: post.likes_by?.length ?? 0,
  reply_count: replies.length,
});
const writeEvent = (event: CommunityEvent) => ({ ...event, rsvps_count: event.rsvps?.length ?? 0 });

function postsIn({ world: { state }, query }: UserCall) {
  const posts = Object.values(state.posts).map(writePost);
  const order = query.get('sort_by') === 'likes' ? 'likes' : 'created_at';
  return posts.sort((one, other) => (other[order] ?? 0) - (one[order] ?? 0));
}

function eventsFrom({ world: { state } }: UserCall, start: number) {
  const events = Object.values(state.events).map(writeEvent);
  return events
    .filter(({ event_datetime = 0 }) => event_datetime >= start)
    .sort((one, other) => (one.event_datetime ?? 0) - (other.event_datetime ?? 0));
}
const now = () => Date.now() / 1000;

const missing = () => new Refusal(404, 'This is not there any more.', 'not_found');
const idOf = (thread: string) => Buffer.from(thread, 'base64').toString();

function findPost({ world: { state } }: UserCall, thread: string): Post {
  const post = lookUp(state.posts, idOf(thread));
  if (!post) throw missing();
  return post;
}
function findEvent({ world: { state } }: UserCall, thread: string): CommunityEvent {
  const event = lookUp(state.events, idOf(thread));
  if (!event) throw missing();
  return event;
}

const without = <Person extends { user_id: Id }>(people: Person[] = [], userId: Id) =>
  people.filter(({ user_id }) => !sameId(user_id, userId));

export const communityRoutes = [
  resident.get('/community', (call) =>
    call.query.get('type') === 'event'
      ? pageOf(eventsFrom(call, Number(call.query.get('start_event_datetime')) || 0), call.query, PAGE)
      : pageOf(postsIn(call), call.query, PAGE),
  ),
  resident.get('/community/new', (call) => eventsFrom(call, now()).slice(-NEW)),
  resident.get('/community/upcoming', (call) => eventsFrom(call, now()).slice(0, UPCOMING)),

  resident.get('/community/:thread', (call, thread) => {
    const event = lookUp(call.world.state.events, idOf(thread));
    if (event) return writeEvent(event);
    const post = findPost(call, thread);
    return { ...writePost(post), replies: post.replies ?? [] };
  }),

  resident.post('/community/:thread/reply', (call, thread) => {
    const post = findPost(call, thread);
    const { user, body } = call;
    const replies = post.replies ?? [];
    const reply = {
      id: Date.now(),
      body: textOf(body.body),
      user: { user_id: user.id, name: fullName(user), picture: user.picture, role: user.role },
      inserted_at: new Date().toISOString(),
    };
    post.replies = [...replies, reply];
    return reply;
  }),

  resident.post('/community/:thread/like', (call, thread) => {
    const post = findPost(call, thread);
    post.likes_by = [...without(post.likes_by, call.user.id), { user_id: call.user.id }];
    return {};
  }),
  resident.delete('/community/:thread/like', (call, thread) => {
    const post = findPost(call, thread);
    post.likes_by = without(post.likes_by, call.user.id);
    return {};
  }),

  resident.post('/community/:thread/rsvp', (call, thread) => {
    const event = findEvent(call, thread);
    const { id: user_id, picture } = call.user;
    event.rsvps = [...without(event.rsvps, user_id), { user_id, picture }];
    return {};
  }),
  resident.delete('/community/:thread/rsvp', (call, thread) => {
    const event = findEvent(call, thread);
    event.rsvps = without(event.rsvps, call.user.id);
    return {};
  }),
];
