import type { ChatChannel, ChatMessage, ChatUser, LastMessage } from '../api/types';

// What the chat service hands out, as far as its clients agree on it, and the plain records that the app keeps of it.

export type ServiceUser = { userId: string; nickname: string; profileUrl: string; metaData: object };

export type ServiceMessage = {
  messageId: number;
  messageType: string;
  customType: string;
  channelUrl: string;
  createdAt: number;
  message: string;
  data: string;
  reqId?: string;
  /** The service's own notices have none. */
  sender?: ServiceUser | null;
};

export type ServiceChannel = {
  url: string;
  name: string;
  data: string;
  customType: string;
  unreadMessageCount: number;
  lastMessage: ServiceMessage | null;
};

/** A message with the one who wrote it. */
export type ReceivedMessage = { message: ChatMessage; sender?: ChatUser };

export function extractUser({ userId, nickname, profileUrl, metaData }: ServiceUser): ChatUser {
  const role: unknown = Reflect.get(metaData, 'role');
  return { userId, nickname, profileUrl, role: typeof role === 'string' ? role : undefined };
}

export function extractMessage(from: ServiceMessage): ReceivedMessage {
  const { messageId, messageType, customType, channelUrl, createdAt, message, data, reqId } = from;
  const sender = from.sender ? extractUser(from.sender) : undefined;
  const record = { messageId, messageType, customType, channelUrl, createdAt, message, data, reqId };
  return { message: { ...record, sender: sender?.userId }, sender };
}

function extractLastMessage(from: ServiceMessage): LastMessage {
  const { messageId, messageType, customType, createdAt, message } = from;
  const sender = from.sender ? extractUser(from.sender) : {};
  return { messageId, messageType, customType, createdAt, message, sender };
}

export function extractChannel(from: ServiceChannel): ChatChannel {
  const { url, name, data, customType, unreadMessageCount, lastMessage } = from;
  const last = lastMessage && extractLastMessage(lastMessage);
  return { url, name, data, customType, unreadMessageCount, lastMessage: last };
}
