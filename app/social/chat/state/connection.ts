import { buffers, eventChannel } from 'redux-saga';
import { createLoggerWithTag } from '@core/services/logger';
import { carryOut } from '@/store/carryOut';
import { call, inBackground, put, select, take, takeEvery } from '@/store/effects';
import { chatAction } from './actions';
import { getAllMetadata, getChannels } from './channels';
import { connectChat } from './connectChat';
import { fetchLatestMessagesIfNecessary } from './history';
import { fetchLatestNotifications } from './notifications';
import { giveUpPushToken, removePushToken, setupPushNotification } from './pushToken';
import { chatSelector } from './selectors';
import { chatSession, type SessionEvent } from './session';

// The life of the resident's line to the chat. Every connection, first or regained, brings the state up to date.

const log = createLoggerWithTag('Chat');

function* fetchChannels(withMetadata: boolean) {
  const areHere = yield* carryOut(chatAction, 'fetchChannels', function* () {
    yield* call(getChannels);
    const notifications = yield* select(chatSelector.getNotificationChannelUrl);
    if (notifications) yield* call(fetchLatestNotifications, notifications);
    return undefined;
  });
  if (areHere && withMetadata) yield* call(getAllMetadata);
}

function* catchUp(withMetadata: boolean) {
  yield* inBackground(fetchChannels, withMetadata);
  yield* inBackground(fetchLatestMessagesIfNecessary);
}

/** The resident's messages come to this phone from now on. */
function* registerPhone() {
  try {
    yield* call(setupPushNotification, yield* call(connectChat));
  } catch (error) {
    log('Failed to setup push notification. Error:', error);
  }
}

function* onConnected(isFirst: boolean) {
  const { user } = yield* call(connectChat);
  yield* put(chatAction.saveUser(user));
  yield* put(chatAction.connectChatSuccess());
  yield* call(catchUp, isFirst);
  if (isFirst) yield* call(registerPhone);
}

function* onEvent(event: SessionEvent) {
  switch (event.type) {
    case 'channelChanged':
      return yield* put(chatAction.channelChanged(event.channel));
    case 'messageReceived':
      return yield* put(chatAction.messageReceived(event.message, event.sender));
    case 'connecting':
      return yield* put(chatAction.connectChatStart());
    case 'connected':
      return yield* inBackground(onConnected, 'isFirst' in event);
    case 'ended':
      return yield* put(chatAction.connectChatError());
  }
}

/** Lasts as long as the app: the session tells only what concerns the one who is signed in. */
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

/** Opens the line. What came by one that is open already may have been missed while the app slept. */
function* comeBack() {
  try {
    const wasOpen = chatSession.isOpen();
    const chat = yield* call(connectChat);
    if (!wasOpen) return;
    chat.setForeground(); // what is asked next needs the connection
    yield* call(catchUp, false);
  } catch (error) {
    log('Failed to reconnect the chat. Error:', error);
  }
}

function* disconnectChat() {
  try {
    yield* call(chatSession.end, removePushToken);
  } catch (error) {
    log('Failed to disconnect chat. Error:', error);
    yield* call(giveUpPushToken);
    if (chatSession.isOpen()) yield* call(registerPhone); // the next resident's messages went the same way
  }
}

export const connectionWatchers = [
  followSession,
  takeEvery('DEAUTH', disconnectChat, { outlivesSignOut: true }),
  takeEvery('ON_BACKGROUND', onBackground),
  takeEvery(['ON_FIRST_RUN', 'ON_BACK_TO_FOREGROUND', 'ON_INTERNET_RECONNECTED', 'FETCH_CHANNELS'], comeBack),
];
