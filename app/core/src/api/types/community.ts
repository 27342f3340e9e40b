import type { Id } from './common';

export type CommunityUser = { user_id?: Id; name?: string; picture?: string; role?: string };

export type PostReply = { id: Id; body: string; user?: CommunityUser; inserted_at?: string };

export type Post = {
  thread_id: Id;
  title?: string;
  body?: string;
  user?: CommunityUser;
  /** Seconds. */
  created_at?: number;
  likes?: number;
  likes_by?: { user_id: Id }[];
  reply_count?: number;
  replies?: PostReply[];
  metadata?: { images?: string[] };
};

export type CommunityEvent = {
  thread_id: Id;
  title?: string;
  body?: string;
  /** Seconds, like `event_end_datetime`. */
  event_datetime?: number;
  event_end_datetime?: number;
  rsvps?: { user_id: Id; picture?: string }[];
  rsvps_count?: number;
  metadata?: { images?: string[] };
};
