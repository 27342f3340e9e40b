import type { ChatMessage } from '@core/api/types';
import { json } from '@core/utils/json';
import { type ChatAction, messageDataKeys } from './actions';

/**
 * By channel url, newest first, as they are shown. So a new message copies one list and leaves those of other channels
 * as they are.
 */
export type MessagesState = Readonly<Record<string, readonly ChatMessage[]>>;

const byAge = (a: ChatMessage, b: ChatMessage) => b.createdAt - a.createdAt || b.messageId - a.messageId;

/** Sorts only when needed: most new messages belong to the top. */
function merge(added: ChatMessage[], kept: ChatMessage[]): ChatMessage[] {
  const all = [...added, ...kept];
  const [oldest, newest] = [added.at(-1), kept[0]];
  return oldest && newest && byAge(oldest, newest) > 0 ? all.sort(byAge) : all;
}

/** Replaces messages that are there already. */
function add(messages: MessagesState, channelUrl: string, added: readonly ChatMessage[]): MessagesState {
  const ids = new Set(added.map(({ messageId }) => messageId));
  const kept = (messages[channelUrl] ?? []).filter(({ messageId }) => !ids.has(messageId));
  return { ...messages, [channelUrl]: merge([...added].sort(byAge), kept) };
}

function addAll(messages: MessagesState, added: readonly ChatMessage[]): MessagesState {
  let all = messages;
  for (const url of new Set(added.map(({ channelUrl }) => channelUrl))) {
    const ofChannel = added.filter(({ channelUrl }) => channelUrl === url);
    all = add(all, url, ofChannel);
  }
  return all;
}

/**
 * Puts a message that is being sent at the top, whatever the phone's clock says, unless it is there already: the
 * service's record of it has the same `data`.
 */
function addUnconfirmed(messages: MessagesState, message: ChatMessage): MessagesState {
  const list = messages[message.channelUrl] ?? [];
  if (list.some(({ data }) => data === message.data)) return messages;
  return { ...messages, [message.channelUrl]: [message, ...list] };
}

export function findMessage(messages: MessagesState, id: number): ChatMessage | undefined {
  for (const list of Object.values(messages)) {
    const message = list.find(({ messageId }) => messageId === id);
    if (message) return message;
  }
  return undefined;
}

export type Mark = typeof messageDataKeys.READ | typeof messageDataKeys.DISMISSED;

function setMark(messages: MessagesState, id: number, mark: Mark): MessagesState {
  const message = findMessage(messages, id);
  if (!message) return messages;
  const list = messages[message.channelUrl] ?? [];
  const marked = { ...message, data: json.setKeyToTrue(message.data, mark) };
  return { ...messages, [message.channelUrl]: list.map((one) => (one === message ? marked : one)) };
}

export function messagesReducer(messages: MessagesState = {}, action: ChatAction): MessagesState {
  switch (action.type) {
    case 'SAVE_MESSAGES':
      return addAll(messages, Object.values(action.payload.byId));
    case 'MESSAGE_RECEIVED':
      if (action.message.messageType === 'file') return messages; // has no text, and isn't in the history either
      return add(messages, action.message.channelUrl, [action.message]);
    case 'SEND_MESSAGE_OPTIMISTIC':
      return addUnconfirmed(messages, action.tempMessage);
    case 'SEND_MESSAGE_SUCCESS':
      return add(messages, action.message.channelUrl, [action.message]);
    case 'UPDATE_NOTIFICATION_READ_OPTIMISTIC':
      return setMark(messages, action.messageId, messageDataKeys.READ);
    case 'UPDATE_NOTIFICATION_DISMISSED_OPTIMISTIC':
      return setMark(messages, action.messageId, messageDataKeys.DISMISSED);
    default:
      return messages;
  }
}
