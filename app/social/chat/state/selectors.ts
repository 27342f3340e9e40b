import { createSelector } from 'reselect';
import type { ChatChannel, ChatMessage, ChatUser } from '@core/api/types';
import { createListSelector } from '@core/store/createListSelector';
import { createHasFailedSelector, createIsFetchingSelector } from '@core/store/status';
import { json } from '@core/utils/json';
import { createShown } from '@/store/edits/createShown';
import type { RootState } from '@/store/state';
import { channelDataKeys, channelTypes } from './actions';
import { findMessage, messagesReducer } from './messages';
import { isDismissed, isRead } from './notificationData';
import { uncountedReducer } from './reducer';

type State = Pick<RootState, 'chat' | 'edits'>;

const noMessages: readonly ChatMessage[] = [];
const noMessage: Partial<ChatMessage> = {};
const noChannel: Partial<ChatChannel> = {};

const getMessages = createShown(({ chat }: State) => chat.messages, messagesReducer);
const getUncounted = createShown(({ chat }: State) => chat.uncounted, uncountedReducer);

/** `undefined` until the list has loaded. */
const getChannels = createSelector([({ chat }: State) => chat.channels], ({ byId, allIds }) =>
  allIds?.flatMap((url) => byId[url] ?? []),
);
const isNotifications = ({ customType }: ChatChannel) => customType === channelTypes.NOTIFICATION;

/** Newest first. */
const getMessagesForChannel = (state: State, channelUrl?: string) =>
  getMessages(state)[channelUrl ?? ''] ?? noMessages;

type Sender = ChatUser | undefined;

const format = (message: ChatMessage, sender: Sender) => ({
  _id: `${message.messageId}-${sender?.nickname ?? ''}-${message.data ?? ''}`,
  text: message.message,
  createdAt: message.createdAt,
  /** The service hasn't confirmed it yet. */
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

/** Cached, so that a new message doesn't redraw thousands of others. */
function getFormatted(message: ChatMessage, sender: Sender) {
  const known = formatted.get(message);
  if (known && known.sender === sender) return known.record;
  const record = format(message, sender);
  formatted.set(message, { sender, record });
  return record;
}

const getNotificationChannel = createSelector(
  [getChannels],
  (channels) => channels?.find(isNotifications) ?? noChannel,
);

const getUnreadCountForConversations = createSelector([getChannels], (channels = []) =>
  channels.reduce((sum, one) => sum + (isNotifications(one) ? 0 : one.unreadMessageCount), 0),
);

const getNotificationMessages = (state: State) =>
  getMessagesForChannel(state, getNotificationChannel(state).url);

/** The service also counts unread notifications that were dismissed. Here they don't count. */
const getUnreadCountForNotifications = createSelector(
  [getNotificationChannel, getNotificationMessages, getUncounted],
  ({ data }, notifications, uncounted) => {
    const unread = json.getValue(data, channelDataKeys.NOTIFICATION_UNREAD_COUNT, 0);
    const dismissed = notifications.filter((one) => isDismissed(one.data) && !isRead(one.data));
    return Math.max(0, unread - uncounted.length - dismissed.length);
  },
);

/** Other types, such as the bot, come first. */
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
  getMessage: (state: State, id: number) => findMessage(getMessages(state), id) ?? noMessage,
  getMessagesLength: (state: State) =>
    Object.values(getMessages(state)).reduce((sum, messages) => sum + messages.length, 0),
  getMessagesForChannel,
  getFormattedMessagesForChannel: createListSelector(
    [getMessagesForChannel, ({ chat }: State) => chat.users.byId],
    (messages, users) => messages.map((message) => getFormatted(message, users[message.sender ?? ''])),
  ),
  /** `undefined` until its messages have loaded. */
  getConversation: (state: State, channelUrl: string): ChatChannel | undefined => {
    const isKnown = state.chat.history[channelUrl] || getMessagesForChannel(state, channelUrl).length > 0;
    return isKnown ? state.chat.channels.byId[channelUrl] : undefined;
  },
  /** The period from which all messages are in the store. */
  getHistory: ({ chat }: State, channelUrl: string) => chat.history[channelUrl],
  isFetchingPreviousMessages: createIsFetchingSelector('PREVIOUS_MESSAGES'),
  hasLatestMessagesFailed: createHasFailedSelector('LATEST_MESSAGES'),
  getSelfId: ({ chat }: State) => chat.users.self,

  getChannel: ({ chat }: State, channelUrl: string): ChatChannel | undefined =>
    chat.channels.byId[channelUrl],
  haveChannelsFailed: createHasFailedSelector('CHANNELS'),
  getChannelUrls: ({ chat }: State) => chat.channels.allIds ?? [],
  getNotificationChannelUrl: (state: State) => getNotificationChannel(state).url ?? '',
  /** `undefined` until they have loaded. Empty for a resident without a notification channel. */
  getNotificationMessages: (state: State) => {
    const { url } = getNotificationChannel(state);
    const isKnown = url ? state.chat.history[url] : getChannels(state);
    return isKnown && getNotificationMessages(state);
  },
  getConversationChannels: createSelector(
    [
      getChannels,
      (_: State, unitName: string) => unitName,
      (_: State, _unitName: string, propertyName: string) => propertyName,
    ],
    (channels, unitName, propertyName) =>
      channels
        ?.filter((channel) => !isNotifications(channel))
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
