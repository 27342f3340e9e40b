import type { ChatMessage } from '@core/api/types';
import type { ReceivedMessage } from '@core/platform/chatTypes';
import { showToast } from '@core/services/showToast';
import { id as ids } from '@core/utils/id';
import { time } from '@core/utils/time';
import { carryOut } from '@/store/carryOut';
import {
  type ActionOf,
  call,
  inBackground,
  put,
  type Routine,
  select,
  takeEvery,
  takeLatestBy,
  takeLeading,
} from '@/store/effects';
import type { RootState } from '@/store/state';
import { fieldOf } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';
import { type Delivery, goOnSending, sendText } from '@/store/texts/sendText';
import { getActiveChatView } from './activeChatView';
import { chatAction } from './actions';
import { holdChannel } from './channels';
import { connectChat } from './connectChat';
import { chatSelector } from './selectors';

const normalized = <T>(records: readonly T[], key: (record: T) => string | number) => ({
  byId: Object.fromEntries(records.map((record) => [key(record), record])),
  allIds: records.map(key),
});

/** `received` is in order, oldest first, and touches or overlaps the messages in the store. */
function* saveMessagesAndUsers(channelUrl: string, received: readonly ReceivedMessage[]) {
  const [first, last] = [received[0], received.at(-1)];
  if (!first || !last) return;
  const senders = received.flatMap(({ sender }) => sender ?? []);
  const messages = received.map(({ message }) => message);
  const range = { channelUrl, from: first.message.createdAt, until: last.message.createdAt };
  yield* put(chatAction.saveUsers(normalized(senders, ({ userId }) => userId)));
  yield* put(
    chatAction.saveMessages(
      normalized(messages, ({ messageId }) => messageId),
      range,
    ),
  );
}

/** Loads all messages since the last time. For a conversation that was never loaded, only the newest page. */
export function* loadNextMessages(channelUrl: string) {
  const chat = yield* call(connectChat);
  const held = yield* select(chatSelector.getHistory, channelUrl);
  const now = time.getCurrentTs();
  const received = held ? [] : yield* call(chat.loadPreviousMessages, channelUrl, now);
  let until = held?.until ?? received.at(-1)?.message.createdAt ?? now;
  while (true) {
    const page = yield* call(chat.loadNextMessages, channelUrl, until);
    const last = page.at(-1);
    if (!last) break;
    received.push(...page);
    until = last.message.createdAt;
  }
  if (held || received.length > 0) return yield* call(saveMessagesAndUsers, channelUrl, received);
  // An empty conversation counts as loaded too.
  yield* put(chatAction.saveMessages({ byId: {}, allIds: [] }, { channelUrl, from: 0, until: 0 }));
}

/**
 * Loads the page of messages before `moment`, and returns how many it has. The page has to touch or overlap the
 * messages in the store.
 */
export function* loadMessagesBefore(channelUrl: string, moment: number) {
  const chat = yield* call(connectChat);
  const received = yield* call(chat.loadPreviousMessages, channelUrl, moment);
  yield* call(saveMessagesAndUsers, channelUrl, received);
  return received.length;
}

/** For the open conversation, whose screen shows a failure by itself. */
function* fetchLatestMessages({ channelUrl }: ActionOf<'FETCH_LATEST_MESSAGES'>) {
  yield* carryOut(chatAction, 'fetchLatestMessages', function* () {
    yield* call(holdChannel, yield* call(connectChat), channelUrl);
    yield* call(loadNextMessages, channelUrl);
    return undefined;
  });
}

export function* fetchLatestMessagesIfNecessary() {
  const channelUrl = getActiveChatView();
  if (channelUrl) yield* put(chatAction.fetchLatestMessages(channelUrl));
}

function* loadPreviousMessages({ channelUrl, noMoreText }: ActionOf<'LOAD_PREVIOUS_MESSAGES'>) {
  const load: Routine<undefined> = function* () {
    const { from = time.getCurrentTs() } = (yield* select(chatSelector.getHistory, channelUrl)) ?? {};
    const count = yield* call(loadMessagesBefore, channelUrl, from);
    if (count === 0 && noMoreText) showToast(noMoreText);
    return undefined;
  };
  yield* carryOut(chatAction, 'fetchPreviousMessages', load);
}

/** The app recognises its own messages by the id that it sends along in `data`. */
const isHeld = ({ chat }: RootState, { channelUrl, data }: ChatMessage) =>
  chat.messages[channelUrl]?.some((message) => message.data === data) ?? false;

function sending({ tempMessage }: ActionOf<'SEND_MESSAGE_OPTIMISTIC'>): Delivery {
  const { channelUrl, message, data = '' } = tempMessage;
  return {
    *ask() {
      const chat = yield* call(connectChat);
      const sent = yield* call(chat.sendTextMessage, channelUrl, message, data);
      yield* put(chatAction.sendMessageSuccess(sent));
    },
    *verify() {
      yield* call(loadNextMessages, channelUrl);
      return yield* select(isHeld, tempMessage);
    },
  };
}

function* sendMessage({ channelUrl, message }: ActionOf<'SEND_MESSAGE'>) {
  const id = ids.generateId();
  const change = chatAction.sendMessageOptimistic({
    channelUrl,
    message,
    messageId: 0,
    messageType: 'user',
    customType: 'chat',
    createdAt: Math.floor(time.getCurrentTs() / 1000) * 1000,
    sender: yield* select(chatSelector.getSelfId),
    data: id,
  });
  const field = fieldOf.conversation(channelUrl);
  yield* sendText({ id, field, words: message, change }, sending(change));
}

function* sendWaitingMessages() {
  for (const text of yield* select(textsSelector.getSent))
    if (text.change.type === 'SEND_MESSAGE_OPTIMISTIC')
      yield* inBackground(goOnSending, text, sending(text.change));
}

export const messageWatchers = [
  takeEvery('ON_FIRST_RUN', sendWaitingMessages),
  takeEvery('SEND_MESSAGE', sendMessage),
  takeLeading('LOAD_PREVIOUS_MESSAGES', loadPreviousMessages),
  takeLatestBy('FETCH_LATEST_MESSAGES', ({ channelUrl }) => channelUrl, fetchLatestMessages),
];
