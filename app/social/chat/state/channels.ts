import type { Chat } from '@core/platform/chatTypes';
import { createLoggerWithTag } from '@core/services/logger';
import { call, delay, put, select, takeLeading, type ActionOf } from '@/store/effects';
import { getActiveChatView } from './activeChatView';
import { chatAction } from './actions';
import { connectChat } from './connectChat';
import { chatSelector } from './selectors';

const log = createLoggerWithTag('Chat');

/** Before and after each request, so that an open conversation doesn't flood the service. */
const PAUSE_MS = 1000;

function* getChannelMetadata(chat: Chat, channelUrl: string) {
  try {
    yield* put(chatAction.saveChannelMetadata(channelUrl, yield* call(chat.getChannelMetadata, channelUrl)));
  } catch (error) {
    log('Failed to get metadata. Error:', error); // it is read again when the conversation is opened
  }
}

export function* getChannels() {
  const chat = yield* call(connectChat);
  const channels = yield* call(chat.getGroupChannels);
  const byId = Object.fromEntries(channels.map((channel) => [channel.url, channel]));
  yield* put(chatAction.saveChannels({ byId, allIds: channels.map(({ url }) => url) }));
}

/** Takes a request for each channel, so it runs after the list is shown. */
export function* getAllMetadata() {
  const chat = yield* call(connectChat);
  for (const url of yield* select(chatSelector.getChannelUrls))
    yield* call(getChannelMetadata, chat, String(url));
}

/** A push can open a conversation before the list has loaded. Fails when it isn't one of this resident's. */
export function* holdChannel(chat: Chat, channelUrl: string) {
  const isHeld = yield* select(chatSelector.getChannel, channelUrl);
  if (!isHeld) yield* put(chatAction.channelChanged(yield* call(chat.getChannel, channelUrl)));
  if (!isHeld?.metaData) yield* call(getChannelMetadata, chat, channelUrl);
}

/** Does nothing when the resident has left the conversation or the app by then. */
function* markAsRead({ channelUrl }: ActionOf<'MARK_AS_READ'>) {
  yield* delay(PAUSE_MS);
  const isActive = (yield* select((state) => state.appstate.state)) === 'active';
  if (!isActive || getActiveChatView() !== channelUrl) return;
  try {
    yield* call((yield* call(connectChat)).markAsRead, channelUrl);
    yield* delay(PAUSE_MS);
  } catch (error) {
    log('Failed to mark as read. Error:', error);
  }
}

export const channelWatchers = [takeLeading('MARK_AS_READ', markAsRead)];
