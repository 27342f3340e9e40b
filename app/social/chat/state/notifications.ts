import { api } from '@core/api';
import type { ChatMessage } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { json } from '@core/utils/json';
import { object } from '@core/utils/object';
import { call, put, select, takeEvery, takeInTurn, type ActionOf } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { isRead } from './notificationData';
import { channelDataKeys, chatAction } from './actions';
import { connectChat } from './connectChat';
import { loadNextMessages } from './history';
import { chatSelector } from './selectors';

const log = createLoggerWithTag('Notifications');

const isValidAndUnread = (message: Partial<ChatMessage>): boolean =>
  !object.isEmpty(message) && !isRead(message.data);

function* markNotificationAsRead({ messageId }: { messageId: number }) {
  if (isValidAndUnread(yield* select(chatSelector.getMessage, messageId)))
    yield* put(chatAction.updateNotificationReadOptimistic({ messageId }));
}

function* dismissNotification(messageId: number, shouldGoBack: boolean) {
  if (shouldGoBack) yield* call(navigation.goBack);
  yield* put(chatAction.updateNotificationDismissedOptimistic({ messageId }));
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

/** The count stands in the channel's own data, which others change too. */
function* decrementUnreadCountForChannel(channelUrl: string) {
  const chat = yield* call(connectChat);
  const { data } = yield* call(chat.getChannel, channelUrl);
  const count = json.getValue(data, channelDataKeys.NOTIFICATION_UNREAD_COUNT, 0);
  if (count <= 0) return;
  const values = json.parse(data);
  const changed = {
    ...(object.isRecord(values) && values),
    [channelDataKeys.NOTIFICATION_UNREAD_COUNT]: count - 1,
  };
  yield* call(chat.updateChannelData, channelUrl, json.stringify(changed));
}

function* writeMark(messageId: number) {
  const { data = '', channelUrl = '' } = yield* select(chatSelector.getMessage, messageId);
  yield* call(api.updateMessageData, channelUrl, messageId, data);
  return channelUrl;
}

function* writeDismissed({ messageId }: ActionOf<'UPDATE_NOTIFICATION_DISMISSED_OPTIMISTIC'>) {
  try {
    yield* call(writeMark, messageId);
  } catch (error) {
    log('failed to dismiss notification. Error:', error);
    yield* put(chatAction.updateNotificationDismissedRevert({ messageId }));
    yield* put(messageAction.showMessage(appMessages.failedToDismissNotification(error)));
  }
}

function* writeRead({ messageId }: ActionOf<'UPDATE_NOTIFICATION_READ_OPTIMISTIC'>) {
  let channelUrl: string;
  try {
    channelUrl = yield* call(writeMark, messageId);
  } catch (error) {
    log('failed to mark notification as read.', error);
    return yield* put(chatAction.updateNotificationReadRevert({ messageId }));
  }
  try {
    yield* call(decrementUnreadCountForChannel, channelUrl);
  } catch (error) {
    log('failed to lower the unread count.', error);
  }
}

type Marking = ActionOf<'UPDATE_NOTIFICATION_READ_OPTIMISTIC' | 'UPDATE_NOTIFICATION_DISMISSED_OPTIMISTIC'>;

/** A mark shows at once. They are written one after another, each from the record as it is then. */
const write = (action: Marking) =>
  action.type === 'UPDATE_NOTIFICATION_READ_OPTIMISTIC' ? writeRead(action) : writeDismissed(action);

/** Those that were opened from their push. One whose message isn't here yet has to wait for it. */
function* markOpenedNotifications() {
  for (const messageId of yield* select(chatSelector.getNotifications)) {
    if (object.isEmpty(yield* select(chatSelector.getMessage, messageId))) continue;
    yield* call(markNotificationAsRead, { messageId });
    yield* put(chatAction.removeNotification(messageId));
  }
}

export function* fetchLatestNotifications(channelUrl: string) {
  yield* call(loadNextMessages, channelUrl);
  yield* call(markOpenedNotifications);
}

export const notificationWatchers = [
  takeEvery('TRY_TO_DISMISS_NOTIFICATION', tryToDismissNotification),
  takeEvery('DISMISS_NOTIFICATION_INSIDE_WARNING', dismissNotificationInsideWarning),
  takeEvery<ActionOf<'UPDATE_NOTIFICATION_READ'>>('UPDATE_NOTIFICATION_READ', markNotificationAsRead),
  takeEvery('ADD_NOTIFICATION', markOpenedNotifications),
  takeInTurn<Marking>(
    ['UPDATE_NOTIFICATION_READ_OPTIMISTIC', 'UPDATE_NOTIFICATION_DISMISSED_OPTIMISTIC'],
    write,
  ),
];
