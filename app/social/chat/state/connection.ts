import { buffers, eventChannel } from 'redux-saga';
import type { ChatChannel } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { carryOut } from '@/store/carryOut';
import {
  type ActionOf,
  call,
  inBackground,
  put,
  select,
  take,
  takeEvery,
  takeLatest,
  takeLeading,
} from '@/store/effects';
import { retry } from '@/store/retry';
import { chatAction } from './actions';
import { getAllMetadata, getChannels } from './channels';
import { connectChat } from './connectChat';
import { fetchLatestMessagesIfNecessary } from './messageWorkers';
import { fetchLatestNotifications, readMarksAgain } from './notifications';
import { giveUpPushToken, removePushToken, setupPushNotification } from './pushToken';
import { chatSelector } from './selectors';
import { chatSession, type SessionEvent } from './session';

// Connects the resident to the chat service. After every connection, first or regained, everything is fetched again.

const log = createLoggerWithTag('Chat');

type CatchUp = ActionOf<
  | 'ON_FIRST_RUN'
  | 'ON_BACK_TO_FOREGROUND'
  | 'ON_INTERNET_RECONNECTED'
  | 'FETCH_CHANNELS'
  | 'CONNECT_CHAT_SUCCESS'
>;

/** Connects if needed, and fetches what may have been missed while the app was away. */
function* catchUp(action: CatchUp) {
  yield* call(fetchLatestMessagesIfNecessary);
  const areHere = yield* carryOut(chatAction, 'fetchChannels', function* () {
    const chat = yield* call(connectChat);
    chat.setForeground(); // reconnects at once if the connection was lost
    yield* put(chatAction.saveUser(chat.user));
    yield* call(getChannels);
    const notifications = yield* select(chatSelector.getNotificationChannelUrl);
    if (notifications) yield* call(fetchLatestNotifications, notifications);
    return undefined;
  });
  if (areHere && 'isFirst' in action && action.isFirst) yield* inBackground(getAllMetadata);
}

/** Tries again for as long as the app is in the foreground. */
function* reconnect() {
  yield* retry(connectChat);
}

/** From now on the phone gets the resident's push messages. */
function* registerPhone() {
  try {
    yield* call(setupPushNotification, yield* call(connectChat));
  } catch (error) {
    log('Failed to setup push notification. Error:', error);
  }
}

/**
 * A new resident's notification channel is created with the first notification. If the app is open then, it still has
 * to load the channel's messages. When the number of unread notifications changes, another phone may have read them.
 */
function* onChannelChanged(channel: ChatChannel) {
  const notifications = yield* select(chatSelector.getNotificationChannelUrl);
  const held = yield* select(chatSelector.getChannel, channel.url);
  yield* put(chatAction.channelChanged(channel));
  if ((yield* select(chatSelector.getNotificationChannelUrl)) !== notifications)
    yield* put(chatAction.fetchChannels());
  else if (channel.url === notifications && channel.data !== held?.data) yield* inBackground(readMarksAgain);
}

function* onEvent(event: SessionEvent) {
  switch (event.type) {
    case 'channelChanged':
      return yield* call(onChannelChanged, event.channel);
    case 'messageReceived':
      return yield* put(chatAction.messageReceived(event.message, event.sender));
    case 'connecting':
      return yield* put(chatAction.connectChatStart());
    case 'connected':
      if ('isFirst' in event) yield* inBackground(registerPhone);
      return yield* put(chatAction.connectChatSuccess('isFirst' in event));
    case 'ended':
      return yield* put(chatAction.connectChatError());
  }
}

/** Runs as long as the app. The session sends only events of the resident who is signed in. */
function* followSession() {
  const events = eventChannel<SessionEvent>(chatSession.listen, buffers.expanding());
  while (true) {
    const event = yield* take(events);
    try {
      yield* call(onEvent, event);
    } catch (error) {
      log('an event was lost', event.type, error);
    }
  }
}

function* onBackground() {
  if (!chatSession.isOpen()) return;
  try {
    (yield* call(connectChat)).setBackground();
  } catch (error) {
    log('Failed to set chat state. Error:', error);
  }
}

function* disconnectChat() {
  try {
    yield* call(chatSession.end, removePushToken);
  } catch (error) {
    log('Failed to disconnect chat. Error:', error);
    yield* call(giveUpPushToken);
  }
}

export const connectionWatchers = [
  followSession,
  takeEvery('DEAUTH', disconnectChat, { outlivesSignOut: true }),
  takeEvery('ON_BACKGROUND', onBackground),
  takeLeading('CONNECT_CHAT_ERROR', reconnect),
  takeLatest<CatchUp>(
    [
      'ON_FIRST_RUN',
      'ON_BACK_TO_FOREGROUND',
      'ON_INTERNET_RECONNECTED',
      'FETCH_CHANNELS',
      'CONNECT_CHAT_SUCCESS',
    ],
    catchUp,
  ),
];
