import type { Chat } from '@core/platform/chatTypes';
import { createLoggerWithTag } from '@core/services/logger';
import { type ActionOf, call, delay, put, select, takeEvery } from '@/store/effects';
import { inTurn } from '@/store/inTurn';
import { readCurrent } from '@/store/readCurrent';
import type { RootState } from '@/store/state';
import { getActiveChatView } from './activeChatView';
import { chatAction } from './actions';
import { connectChat } from './connectChat';
import { chatSelector } from './selectors';

const log = createLoggerWithTag('Chat');

/** Before and after each mark: the chat service refuses a second one within a second. */
const PAUSE_MS = 1000;

function* getChannelMetadata(chat: Chat, channelUrl: string) {
  try {
    yield* put(chatAction.saveChannelMetadata(channelUrl, yield* call(chat.getChannelMetadata, channelUrl)));
  } catch (error) {
    log('Failed to get metadata. Error:', error); // it is read again when the conversation is opened
  }
}

/** Reads again if a message has changed the channels in the store meanwhile. */
const readChannels = readCurrent(
  ({ chat }) => chat.channels,
  function* () {
    return yield* call((yield* call(connectChat)).getGroupChannels);
  },
);

export function* getChannels() {
  const channels = yield* call(readChannels);
  const byId = Object.fromEntries(channels.map((channel) => [channel.url, channel]));
  yield* put(chatAction.saveChannels({ byId, allIds: channels.map(({ url }) => url) }));
}

/** Takes a request for each channel, so it runs after the list is shown. */
export function* getAllMetadata() {
  const chat = yield* call(connectChat);
  for (const url of yield* select(chatSelector.getChannelUrls))
    yield* call(getChannelMetadata, chat, String(url));
}

/**
 * Makes sure that the store has the channel: a push can open a conversation before the list has loaded. Fails when the
 * channel isn't one of the resident's.
 */
export function* holdChannel(chat: Chat, channelUrl: string) {
  const isHeld = yield* select(chatSelector.getChannel, channelUrl);
  if (!isHeld) yield* put(chatAction.channelChanged(yield* call(chat.getChannel, channelUrl)));
  if (!isHeld?.metaData) yield* call(getChannelMetadata, chat, channelUrl);
}

/**
 * Marks the conversation as read if it is still open once the app is connected. Otherwise the resident hasn't seen the
 * messages that arrive with the connection.
 */
function* markAsRead({ channelUrl }: ActionOf<'MARK_AS_READ'>) {
  const countUnread = (state: RootState) =>
    chatSelector.getChannel(state, channelUrl)?.unreadMessageCount ?? 0;
  try {
    const chat = yield* call(connectChat);
    const isActive = (yield* select((state) => state.appstate.state)) === 'active';
    if (!isActive || getActiveChatView() !== channelUrl) return;
    const seen = yield* select(countUnread);
    const mark = inTurn('mark as read', function* () {
      yield* delay(PAUSE_MS);
      const unread = yield* select(countUnread);
      const hasMore = unread > seen && getActiveChatView() !== channelUrl; // more have come after a glance
      if (unread === 0 || hasMore) return;
      yield* call(chat.markAsRead, channelUrl);
      yield* delay(PAUSE_MS);
    });
    yield* call(mark);
  } catch (error) {
    log('Failed to mark as read. Error:', error);
  }
}

export const channelWatchers = [takeEvery('MARK_AS_READ', markAsRead)];
