/** `data` of a notification's message is a JSON text with a title, a sender and whether it was read or dismissed. */
export type ChatMessage = {
  /** 0 until the service has confirmed a sent message. */
  messageId: number;
  channelUrl: string;
  /** Milliseconds. */
  createdAt: number;
  message: string;
  /** The sender's user id. The service's own notices have none. */
  sender?: string;
  /** For a message that the app has sent: the id that the app gave it, which doesn't change. */
  data?: string;
  messageType?: string;
  customType?: string;
  reqId?: string;
};

export type ChatUser = { userId: string; nickname?: string; profileUrl?: string; role?: string };

export type LastMessage = Pick<
  ChatMessage,
  'messageType' | 'customType' | 'messageId' | 'message' | 'createdAt'
> & {
  sender: Partial<ChatUser>;
};

export type ChatChannel = {
  url: string;
  name: string;
  customType: string;
  unreadMessageCount: number;
  /** A JSON text. That of the notification channel counts the unread notifications. */
  data?: string;
  lastMessage?: LastMessage | null;
  metaData?: Record<string, string>;
};
