import { createSelector } from 'reselect';
import type { ChatChannel, ChatMessage, ChatUser } from '@core/api/types';
import { createListSelector } from '@core/store/createListSelector';
import { getData } from '@core/store/selectorHelper';
import { createHasFailedSelector, createIsFetchingSelector } from '@core/store/status';
import { json } from '@core/utils/json';
import type { RootState } from '@/store/state';
import { isDismissed, isRead } from './notificationData';
import { channelDataKeys, channelTypes } from './actions';

type State = Pick<RootState, 'chat'>;

const noMessages: readonly ChatMessage[] = [];
const noMessage: Partial<ChatMessage> = {};
const noChannel: Partial<ChatChannel> = {};

const getChannels = ({ chat }: State) => getData(chat.channels);
const isNotifications = ({ customType }: ChatChannel) => customType === channelTypes.NOTIFICATION;

/** Newest first. */
const getMessagesForChannel = ({ chat }: State, channelUrl?: string) =>
  chat.messages[channelUrl ?? ''] ?? noMessages;

type Sender = ChatUser | undefined;

const format = (message: ChatMessage, sender: Sender) => ({
  _id: `${message.messageId}-${sender?.nickname ?? ''}-${message.data ?? ''}`,
  text: message.message,
  createdAt: message.createdAt,
  /** Until the service has confirmed it. */
  isSending: !message.messageId,
  user: {
    _id: message.sender ?? '',
    name: sender?.nickname ?? '',
    role: sender?.role,
    avatar: sender?.profileUrl,
  },
});

export type FormattedMessage = ReturnType<typeof format>;

const formatted = new WeakMap<ChatMessage, { sender: Sender; record: FormattedMessage }>();

/** A message as the conversation shows it: the same record for as long as message and sender are the same. */
function getFormatted(message: ChatMessage, sender: Sender) {
  const known = formatted.get(message);
  if (known && known.sender === sender) return known.record;
  const record = format(message, sender);
  formatted.set(message, { sender, record });
  return record;
}

/** A message whose answer got lost turns out to be there once the conversation has been read again. */
function getUnsentText(state: State, channelUrl: string): string {
  const isMissing = (unsent: ChatMessage) =>
    unsent.channelUrl === channelUrl &&
    !getMessagesForChannel(state, channelUrl).some(({ data }) => data === unsent.data);
  return state.chat.unsent
    .filter(isMissing)
    .map(({ message }) => message)
    .join('\n');
}

const getNotificationChannel = createSelector(
  [getChannels],
  (channels) => channels.find(isNotifications) ?? noChannel,
);

const getUnreadCountForConversations = createSelector([getChannels], (channels) =>
  channels.reduce((sum, one) => sum + (isNotifications(one) ? 0 : one.unreadMessageCount), 0),
);

/** The service goes on counting those that were dismissed unread. Their resident is done with them. */
const getUnreadCountForNotifications = createSelector(
  [getNotificationChannel, (state: State) => getMessagesForChannel(state, getNotificationChannel(state).url)],
  ({ data }, notifications) => {
    const unread = json.getValue(data, channelDataKeys.NOTIFICATION_UNREAD_COUNT, 0);
    const dismissed = notifications.filter((one) => isDismissed(one.data) && !isRead(one.data));
    return Math.max(0, unread - dismissed.length);
  },
);

/** Other kinds, such as the bot, come before these. */
const conversationOrder: string[] = [
  channelTypes.PROPERTY_ANNOUNCEMENT,
  channelTypes.PROPERTY_MANAGER_RESIDENT,
  channelTypes.UNIT,
];

function conversationName({ customType, name }: ChatChannel, unitName: string, propertyName: string): string {
  switch (customType) {
    case channelTypes.PROPERTY_ANNOUNCEMENT:
      return 'Property Announcements';
    case channelTypes.PROPERTY_MANAGER_RESIDENT:
      return `${propertyName} Management`;
    case channelTypes.UNIT:
      return `${unitName} Residents`;
    default:
      return name;
  }
}

export const chatSelector = {
  getMessage: ({ chat }: State, id: number): Partial<ChatMessage> => {
    for (const messages of Object.values(chat.messages)) {
      const message = messages.find(({ messageId }) => messageId === id);
      if (message) return message;
    }
    return noMessage;
  },
  getMessagesLength: ({ chat }: State) =>
    Object.values(chat.messages).reduce((sum, messages) => sum + messages.length, 0),
  getMessagesForChannel,
  getMessagesForChannelInDescendingOrder: getMessagesForChannel,
  getFormattedMessagesForChannel: createListSelector(
    [getMessagesForChannel, ({ chat }: State) => chat.users.byId],
    (messages, users) => messages.map((message) => getFormatted(message, users[message.sender ?? ''])),
  ),
  /** How far the conversation is here without gaps. */
  getHistory: ({ chat }: State, channelUrl: string) => chat.history[channelUrl],
  isFetchingPreviousMessages: createIsFetchingSelector('PREVIOUS_MESSAGES'),
  isFetchingLatestMessages: createIsFetchingSelector('LATEST_MESSAGES'),
  hasLatestMessagesFailed: createHasFailedSelector('LATEST_MESSAGES'),
  getUnsentText,
  getSelfId: ({ chat }: State) => chat.users.self,

  getChannel: ({ chat }: State, channelUrl: string): ChatChannel | undefined =>
    chat.channels.byId[channelUrl],
  getArrival: ({ chat }: State) => chat.arrival,
  getChannelUrls: ({ chat }: State) => chat.channels.allIds,
  getNotificationChannel,
  getNotificationChannelUrl: (state: State) => getNotificationChannel(state).url ?? '',
  getConversationChannels: createSelector(
    [
      getChannels,
      (_: State, unitName: string) => unitName,
      (_: State, _unitName: string, propertyName: string) => propertyName,
    ],
    (channels, unitName, propertyName) =>
      channels
        .filter((channel) => !isNotifications(channel))
        .sort((a, b) => conversationOrder.indexOf(a.customType) - conversationOrder.indexOf(b.customType))
        .map((channel) => ({ ...channel, name: conversationName(channel, unitName, propertyName) })),
  ),

  getUnreadCountForConversations,
  getUnreadCountForNotifications,
  getTotalUnreadCount: (state: State) =>
    getUnreadCountForConversations(state) + getUnreadCountForNotifications(state),

  isDismissWarningVisible: ({ chat }: State) => chat.dismissWarning.isVisible,
  getToBeDismissedNotification: ({ chat }: State) => chat.dismissWarning.messageId,
  getShouldGoBackAfter: ({ chat }: State) => chat.dismissWarning.shouldGoBackAfter,
  getShouldShowDismissWarning: ({ chat }: State) => chat.preferences.shouldShowDismissWarning,
  getIsChatConnecting: ({ chat }: State) => chat.connection.isConnecting,
  getNotifications: ({ chat }: State) => chat.notifications,
};
