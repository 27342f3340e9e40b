import { dateOrText, listOf, required, number, type Infer, record, type Schema, text } from '../schema';
import { Id } from './common';

export const CommunityUser = record({ user_id: Id, name: text, picture: text, role: text });
export type CommunityUser = Infer<typeof CommunityUser>;

/** ISO 8601, also where the server writes milliseconds. */
const moment: Schema<string> = (value) => {
  const written = new Date(typeof value === 'number' ? value : NaN);
  return Number.isNaN(written.getTime()) ? dateOrText(value) : written.toISOString();
};

export const PostReply = record({
  id: required(Id),
  body: required(text),
  user: CommunityUser,
  inserted_at: moment, // absent until the reply has been read back from the server
});
export type PostReply = Infer<typeof PostReply>;

const threadFields = {
  thread_id: required(Id),
  title: text,
  body: text,
  metadata: record({ images: listOf(text) }),
};
const postFields = {
  user: CommunityUser,
  /** Seconds. */
  created_at: number,
  likes: number,
  likes_by: listOf(record({ user_id: required(Id) })),
  reply_count: number,
  replies: listOf(PostReply),
};
const eventFields = {
  /** Seconds, like `event_end_datetime`. */
  event_datetime: number,
  event_end_datetime: number,
  rsvps: listOf(record({ user_id: required(Id), picture: text })),
  rsvps_count: number,
};

export const Post = record({ ...threadFields, ...postFields });
export type Post = Infer<typeof Post>;

export const CommunityEvent = record({ ...threadFields, ...eventFields });
export type CommunityEvent = Infer<typeof CommunityEvent>;

export const Thread = record({ ...threadFields, ...postFields, ...eventFields });
