import type { ChatMessage } from '@core/api/types';
import { json } from '@core/utils/json';
import { type ChatAction, messageDataKeys } from './actions';

/**
 * The messages of each channel by its url, newest first: as they are shown. With thousands of them a new one costs
 * one copy of one list, and the other channels' lists stay the same.
 */
export type MessagesState = Readonly<Record<string, readonly ChatMessage[]>>;

/**
 * One without an id is still being sent: it is the latest, whatever the phone's clock says. Two of the same time stand
 * in the order of their ids.
 */
const byAge = (a: ChatMessage, b: ChatMessage) =>
  Number(!b.messageId) - Number(!a.messageId) || b.createdAt - a.createdAt || b.messageId - a.messageId;

/** Most come in at the top, which needs no sorting of thousands. */
function merge(added: ChatMessage[], kept: ChatMessage[]): ChatMessage[] {
  const all = [...added, ...kept];
  const [oldest, newest] = [added.at(-1), kept[0]];
  return oldest && newest && byAge(oldest, newest) > 0 ? all.sort(byAge) : all;
}

/**
 * Every message stands there once. A confirmed one carries in `data` the id of the temporary one that it replaces,
 * whichever way it comes: as the answer to sending, or with a fetch that was quicker.
 */
function add(messages: MessagesState, channelUrl: string, added: readonly ChatMessage[]): MessagesState {
  const ids = new Set(added.map(({ messageId }) => messageId));
  const sent = new Set(added.map(({ data }) => data));
  const kept = (messages[channelUrl] ?? []).filter(({ messageId, data }) =>
    messageId ? !ids.has(messageId) : !sent.has(data),
  );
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

type Mark = typeof messageDataKeys.READ | typeof messageDataKeys.DISMISSED;

/** Only this mark changes: others may have been set meanwhile. */
function setMark(messages: MessagesState, id: number, mark: Mark, isSet: boolean): MessagesState {
  const channel = Object.entries(messages).find(([, list]) => list.some(({ messageId }) => messageId === id));
  if (!channel) return messages;
  const [url, list] = channel;
  const change = isSet ? json.setKeyToTrue : json.removeKey;
  const marked = (one: ChatMessage) => ({ ...one, data: change(one.data, mark) });
  return { ...messages, [url]: list.map((one) => (one.messageId === id ? marked(one) : one)) };
}

function removeTemporary(
  messages: MessagesState,
  { channelUrl, data: temporaryId }: ChatMessage,
): MessagesState {
  const list = messages[channelUrl] ?? [];
  return {
    ...messages,
    [channelUrl]: list.filter(({ messageId, data }) => messageId || data !== temporaryId),
  };
}

/** What was being sent when the app ended: nobody waits any more for the answer that would confirm or remove it. */
export const withoutUnsent = (messages: MessagesState): MessagesState =>
  Object.fromEntries(
    Object.entries(messages).map(([url, list]) => [url, list.filter((one) => one.messageId)]),
  );

export function messagesReducer(messages: MessagesState = {}, action: ChatAction): MessagesState {
  switch (action.type) {
    case 'SAVE_MESSAGES':
      return addAll(messages, Object.values(action.payload.byId));
    case 'MESSAGE_RECEIVED':
      if (action.message.messageType === 'file') return messages; // without words, and the history has none either
      return add(messages, action.message.channelUrl, [action.message]);
    case 'SEND_MESSAGE_SUCCESS':
      return add(messages, action.message.channelUrl, [action.message]);
    case 'SEND_MESSAGE_OPTIMISTIC':
      return add(messages, action.tempMessage.channelUrl, [action.tempMessage]);
    case 'SEND_MESSAGE_ERROR':
      return removeTemporary(messages, action.tempMessage);
    case 'UPDATE_NOTIFICATION_READ_OPTIMISTIC':
      return setMark(messages, action.messageId, messageDataKeys.READ, true);
    case 'UPDATE_NOTIFICATION_READ_REVERT':
      return setMark(messages, action.messageId, messageDataKeys.READ, false);
    case 'UPDATE_NOTIFICATION_DISMISSED_OPTIMISTIC':
      return setMark(messages, action.messageId, messageDataKeys.DISMISSED, true);
    case 'UPDATE_NOTIFICATION_DISMISSED_REVERT':
      return setMark(messages, action.messageId, messageDataKeys.DISMISSED, false);
    default:
      return messages;
  }
}
