import type { ChatChannel, ChatMessage, ChatUser } from '@core/api/types';
import { type ActionsOf, createFetchActions, createOptimisticUpdateActions } from '@core/store/actionCreator';
import type { Normalized } from '@core/store/wrappers';

export const channelTypes = {
  TOLVA_BOT: 'TOLVA_BOT',
  NOTIFICATION: 'NOTIFICATION',
  PROPERTY_MANAGER_RESIDENT: 'PROPERTY_MANAGER_RESIDENT',
  PROPERTY_ANNOUNCEMENT: 'PROPERTY_ANNOUNCEMENT',
  UNIT: 'UNIT',
} as const;

/** Keys of the JSON text in a notification's `data`. */
export const messageDataKeys = {
  TITLE: 'title',
  DISMISSED: 'dismissed',
  READ: 'read',
  SENDER: 'sender',
  ATTACHMENTS: 'attachments',
} as const;
/** Keys of the JSON text in the notification channel's `data`. */
export const channelDataKeys = { NOTIFICATION_UNREAD_COUNT: 'notification_unread_count' } as const;

type MessageId = ChatMessage['messageId'];
type OfMessage = { messageId: MessageId };
type OfChannel = { channelUrl: string };

/** Between these two times (in milliseconds, inclusive) all messages of the conversation are in the store. */
export type LoadedRange = OfChannel & { from: number; until: number };

const { fetchChannels, fetchChannelsStart, fetchChannelsSuccess, fetchChannelsError } = createFetchActions<
  'CHANNELS',
  undefined
>('CHANNELS');
const latest = createFetchActions<'LATEST_MESSAGES', undefined, OfChannel>('LATEST_MESSAGES');
const { fetchPreviousMessagesStart, fetchPreviousMessagesSuccess, fetchPreviousMessagesError } =
  createFetchActions<'PREVIOUS_MESSAGES', undefined>('PREVIOUS_MESSAGES');

const { updateNotificationRead, updateNotificationReadOptimistic } = createOptimisticUpdateActions<
  'NOTIFICATION_READ',
  OfMessage
>('NOTIFICATION_READ');
// Screens dispatch tryToDismissNotification to dismiss one.
const { updateNotificationDismissedOptimistic } = createOptimisticUpdateActions<
  'NOTIFICATION_DISMISSED',
  OfMessage
>('NOTIFICATION_DISMISSED');

export const chatAction = {
  connectChatStart: () => ({ type: 'CONNECT_CHAT_START' }) as const,
  /** `isFirst`: it is a new connection, not a regained one. */
  connectChatSuccess: (isFirst = false) => ({ type: 'CONNECT_CHAT_SUCCESS', isFirst }) as const,
  /** The first connection failed, or the chat service's client has given up. A worker connects again. */
  connectChatError: () => ({ type: 'CONNECT_CHAT_ERROR' }) as const,

  /** The resident's own chat user. */
  saveUser: (user: ChatUser) => ({ type: 'SAVE_USER', user }) as const,
  saveUsers: (payload: Normalized<ChatUser>) => ({ type: 'SAVE_USERS', payload }) as const,

  /** Conversations and notifications. */
  fetchChannels,
  fetchChannelsStart,
  fetchChannelsSuccess,
  fetchChannelsError,
  saveChannels: (payload: Normalized<ChatChannel>) => ({ type: 'SAVE_CHANNELS', payload }) as const,
  channelChanged: (channel: ChatChannel) => ({ type: 'CHANNEL_CHANGED', channel }) as const,
  saveChannelMetadata: (channelUrl: string, metaData: Record<string, string>) =>
    ({ type: 'SAVE_CHANNEL_METADATA', channelUrl, metaData }) as const,
  markAsRead: (channelUrl: string) => ({ type: 'MARK_AS_READ', channelUrl }) as const,

  sendMessage: (channelUrl: string, message: string) =>
    ({ type: 'SEND_MESSAGE', channelUrl, message }) as const,
  sendMessageOptimistic: (tempMessage: ChatMessage) =>
    ({ type: 'SEND_MESSAGE_OPTIMISTIC', tempMessage }) as const,
  sendMessageSuccess: (message: ChatMessage) => ({ type: 'SEND_MESSAGE_SUCCESS', message }) as const,
  /** Messages of the chat service itself have no sender. */
  messageReceived: (message: ChatMessage, sender?: ChatUser) =>
    ({ type: 'MESSAGE_RECEIVED', message, sender }) as const,
  ...latest,
  fetchLatestMessages: (channelUrl: string) => latest.fetchLatestMessages({ channelUrl }),
  fetchPreviousMessagesStart,
  fetchPreviousMessagesSuccess,
  fetchPreviousMessagesError,
  /** `noMoreText` is shown when there are no older ones. */
  loadPreviousMessages: (channelUrl: string, noMoreText?: string) =>
    ({ type: 'LOAD_PREVIOUS_MESSAGES', channelUrl, noMoreText }) as const,
  /** `range` has to touch or overlap the one in the store. */
  saveMessages: (payload: Normalized<ChatMessage>, range?: LoadedRange) =>
    ({ type: 'SAVE_MESSAGES', payload, range }) as const,

  updateNotificationRead: (messageId: MessageId) => updateNotificationRead({ messageId }),
  updateNotificationReadOptimistic,
  updateNotificationDismissedOptimistic,
  /** The channel's count of unread notifications has been lowered for these. */
  countReadNotifications: (messageIds: readonly MessageId[]) =>
    ({ type: 'COUNT_READ_NOTIFICATIONS', messageIds }) as const,
  tryToDismissNotification: (messageId: MessageId, shouldGoBackAfter = false) =>
    ({ type: 'TRY_TO_DISMISS_NOTIFICATION', messageId, shouldGoBackAfter }) as const,
  dismissNotificationInsideWarning: (doNotShowAgain: boolean) =>
    ({ type: 'DISMISS_NOTIFICATION_INSIDE_WARNING', doNotShowAgain }) as const,
  showDismissWarning: (messageId: MessageId, shouldGoBackAfter = false) =>
    ({ type: 'SHOW_DISMISS_WARNING', messageId, shouldGoBackAfter }) as const,
  hideDismissWarning: () => ({ type: 'HIDE_DISMISS_WARNING' }) as const,
  hideDismissWarningForever: () => ({ type: 'HIDE_DISMISS_WARNING_FOREVER' }) as const,

  /** A notification was opened from its push, perhaps before its message has loaded. */
  addNotification: (messageId: MessageId) => ({ type: 'ADD_NOTIFICATION', messageId }) as const,
  removeNotification: (messageId: MessageId) => ({ type: 'REMOVE_NOTIFICATION', messageId }) as const,
};

export type ChatAction = ActionsOf<typeof chatAction>;
