import { api } from '@core/api';
import type { Chat } from '@core/platform/chatTypes';
import { createLoggerWithTag } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { json } from '@core/utils/json';
import { object } from '@core/utils/object';
import { edit, type EditOptions } from '@/store/edits/edit';
import { type ActionOf, call, inBackground, put, select, takeEvery, takeLatest } from '@/store/effects';
import { inTurn } from '@/store/inTurn';
import type { RootState } from '@/store/state';
import { appMessages } from '@/vocabulary/appMessages';
import { channelDataKeys, chatAction, messageDataKeys } from './actions';
import { connectChat } from './connectChat';
import { loadMessagesBefore, loadNextMessages } from './messageWorkers';
import { findMessage, type Mark } from './messages';
import { isRead } from './notificationData';
import { chatSelector } from './selectors';

const log = createLoggerWithTag('Notifications');

/** The marks of a notification are in one JSON text, which the server takes as a whole. */
function marking(messageId: number, mark: Mark): EditOptions {
  const getHeld = ({ chat }: RootState) => findMessage(chat.messages, messageId);
  return {
    thing: `notification ${messageId}`,
    *ask() {
      const { channelUrl = '', data } = (yield* select(getHeld)) ?? {};
      yield* call(api.updateMessageData, channelUrl, messageId, json.setKeyToTrue(data, mark));
    },
    *verify() {
      const { channelUrl = '', createdAt = 0 } = (yield* select(getHeld)) ?? {};
      yield* call(loadMessagesBefore, channelUrl, createdAt + 1);
      return json.getValue((yield* select(getHeld))?.data, mark, false);
    },
  };
}

/** The number of unread notifications is in their channel's data, which others change too. So it is read first. */
function* subtract(chat: Chat, channelUrl: string, readSince: number) {
  const { data } = yield* call(chat.getChannel, channelUrl);
  const count = json.getValue(data, channelDataKeys.NOTIFICATION_UNREAD_COUNT, 0);
  if (count <= 0) return;
  const values = json.parse(data);
  const lowered = json.stringify({
    ...(object.isRecord(values) && values),
    [channelDataKeys.NOTIFICATION_UNREAD_COUNT]: Math.max(0, count - readSince),
  });
  try {
    yield* call(chat.updateChannelData, channelUrl, lowered);
  } catch (error) {
    const now = yield* call(chat.getChannel, channelUrl);
    if (now.data !== lowered) throw error; // else only the answer got lost
  }
}

/** When it fails, the next connection tries again. */
const lowerUnreadCount = inTurn('unread count', function* () {
  const messageIds = yield* select(({ chat }) => chat.uncounted);
  if (messageIds.length === 0) return;
  try {
    const channelUrl = yield* select(chatSelector.getNotificationChannelUrl);
    yield* call(subtract, yield* call(connectChat), channelUrl, messageIds.length);
    yield* put(chatAction.countReadNotifications(messageIds));
  } catch (error) {
    log('failed to lower the unread count.', error);
  }
});

function* markNotificationAsRead({ messageId }: { messageId: number }) {
  const message = yield* select(chatSelector.getMessage, messageId);
  if (object.isEmpty(message) || isRead(message.data)) return;
  const change = chatAction.updateNotificationReadOptimistic({ messageId });
  if (yield* edit(change, marking(messageId, messageDataKeys.READ))) yield* call(lowerUnreadCount);
}

function* dismissNotification(messageId: number, shouldGoBack: boolean) {
  if (shouldGoBack) yield* call(navigation.goBack);
  yield* edit(chatAction.updateNotificationDismissedOptimistic({ messageId }), {
    ...marking(messageId, messageDataKeys.DISMISSED),
    explain: appMessages.failedToDismissNotification,
  });
}

function* tryToDismissNotification({
  messageId,
  shouldGoBackAfter,
}: ActionOf<'TRY_TO_DISMISS_NOTIFICATION'>) {
  if (yield* select(chatSelector.getShouldShowDismissWarning))
    yield* put(chatAction.showDismissWarning(messageId, shouldGoBackAfter));
  else yield* call(dismissNotification, messageId, shouldGoBackAfter);
}

function* dismissNotificationInsideWarning({
  doNotShowAgain,
}: ActionOf<'DISMISS_NOTIFICATION_INSIDE_WARNING'>) {
  const messageId = yield* select(chatSelector.getToBeDismissedNotification);
  const shouldGoBack = yield* select(chatSelector.getShouldGoBackAfter);
  if (doNotShowAgain) yield* put(chatAction.hideDismissWarningForever());
  yield* put(chatAction.hideDismissWarning());
  yield* call(dismissNotification, messageId, shouldGoBack);
}

/** Marks notifications as read that were opened from their push, as soon as their messages have loaded. */
function* markOpenedNotifications() {
  for (const messageId of yield* select(chatSelector.getNotifications)) {
    if (object.isEmpty(yield* select(chatSelector.getMessage, messageId))) continue;
    yield* inBackground(markNotificationAsRead, { messageId });
    yield* put(chatAction.removeNotification(messageId));
  }
}

export function* fetchLatestNotifications(channelUrl: string) {
  yield* call(loadNextMessages, channelUrl);
  yield* call(markOpenedNotifications);
  yield* call(lowerUnreadCount);
}

/** Another phone may have read or dismissed the newest ones. */
export function* readMarksAgain() {
  const channelUrl = yield* select(chatSelector.getNotificationChannelUrl);
  const held = yield* select(chatSelector.getHistory, channelUrl);
  if (!held) return;
  try {
    yield* call(loadNextMessages, channelUrl);
    yield* call(loadMessagesBefore, channelUrl, held.until + 1);
  } catch (error) {
    log('failed to read what is marked.', error);
  }
}

export const notificationWatchers = [
  takeLatest(['ON_FIRST_RUN', 'ON_NEWS'], readMarksAgain),
  takeEvery('TRY_TO_DISMISS_NOTIFICATION', tryToDismissNotification),
  takeEvery('DISMISS_NOTIFICATION_INSIDE_WARNING', dismissNotificationInsideWarning),
  takeEvery<ActionOf<'UPDATE_NOTIFICATION_READ'>>('UPDATE_NOTIFICATION_READ', markNotificationAsRead),
  takeEvery('ADD_NOTIFICATION', markOpenedNotifications),
];
