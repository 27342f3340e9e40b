import { type Infer, mapOf, number, only, required, type Schema, text, withDefault } from '../api/schema';
import type { ChatChannel, ChatUser } from '../api/types';
import type { ChatEvent, ReceivedMessage } from './chatTypes';

// The fields that we read from the chat service, which all its clients have, and the plain records that the app keeps.

const serviceUser = only({
  userId: required(text),
  nickname: text,
  profileUrl: text,
  metaData: only({ role: text }),
});
export type ServiceUser = Infer<typeof serviceUser>;

const serviceMessage = only({
  messageId: required(number),
  messageType: text,
  customType: text,
  channelUrl: required(text),
  createdAt: required(number),
  message: withDefault(text, ''),
  data: text,
  reqId: text,
  /** The service's own notices have none. */
  sender: serviceUser,
});
export type ServiceMessage = Infer<typeof serviceMessage>;

const serviceChannel = only({
  url: required(text),
  name: withDefault(text, ''),
  data: text,
  customType: withDefault(text, ''),
  unreadMessageCount: withDefault(number, 0),
  lastMessage: serviceMessage,
});
export type ServiceChannel = Infer<typeof serviceChannel>;

/** Converts what a schema has read to the record that the app keeps. */
const keep =
  <From, Kept>(schema: Schema<From>, convert: (from: From) => Kept): Schema<Kept> =>
  (value) => {
    const from = schema(value);
    return from && convert(from);
  };

const toUser = ({ metaData, ...user }: ServiceUser): ChatUser => ({ ...user, role: metaData?.role });

export const Metadata = mapOf(text);
export const User = keep(serviceUser, toUser);

export const Message = keep(serviceMessage, ({ sender, ...message }): ReceivedMessage => ({
  message: { ...message, sender: sender?.userId },
  sender: sender && toUser(sender),
}));

export const Channel = keep(serviceChannel, ({ lastMessage, ...channel }): ChatChannel => {
  if (!lastMessage) return { ...channel, lastMessage: null };
  const { messageId, messageType, customType, createdAt, message, sender } = lastMessage;
  const last = { messageId, messageType, customType, createdAt, message };
  return { ...channel, lastMessage: { ...last, sender: sender ? toUser(sender) : {} } };
});

/** Handles the events that the service sends. Those that can't be read are ignored. */
export const follow = (tell: (event: ChatEvent) => void) => ({
  onChannelChanged(from: unknown): void {
    const channel = Channel(from);
    if (channel) tell({ type: 'channelChanged', channel });
  },
  onMessageReceived(from: unknown): void {
    const received = Message(from);
    if (received) tell({ type: 'messageReceived', ...received });
  },
});
