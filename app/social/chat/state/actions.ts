import type { ChatChannel, ChatMessage, ChatUser } from '@core/api/types';
import { type ActionsOf, createOptimisticUpdateActions } from '@core/store/actionCreator';
import type { Normalized } from '@core/store/wrappers';

export const channelTypes = {
  TOLVA_BOT: 'TOLVA_BOT',
  NOTIFICATION: 'NOTIFICATION',
  PROPERTY_MANAGER_RESIDENT: 'PROPERTY_MANAGER_RESIDENT',
  PROPERTY_ANNOUNCEMENT: 'PROPERTY_ANNOUNCEMENT',
  UNIT: 'UNIT',
} as const;

/** What a handler of a channel hears of. */
export const handlerTypes = { CHANNEL: 'channel', MESSAGE: 'message' } as const;
export type HandlerType = (typeof handlerTypes)[keyof typeof handlerTypes];

export const chatStates = { FOREGROUND: 'FOREGROUND', BACKGROUND: 'BACKGROUND' } as const;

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
type NewData = OfMessage & { data: string };

const reading = createOptimisticUpdateActions<'NOTIFICATION_READ', OfMessage, NewData>('NOTIFICATION_READ');
// A dismissal is asked for with tryToDismissNotification.
const { updateNotificationDismissedOptimistic, updateNotificationDismissedRevert } =
  createOptimisticUpdateActions<'NOTIFICATION_DISMISSED', OfMessage, NewData>('NOTIFICATION_DISMISSED');

export const chatAction = {
  connectChatStart: () => ({ type: 'CONNECT_CHAT_START' }) as const,
  connectChatSuccess: () => ({ type: 'CONNECT_CHAT_SUCCESS' }) as const,
  connectChatError: () => ({ type: 'CONNECT_CHAT_ERROR' }) as const,

  /** The resident's own chat user. */
  saveUser: (user: ChatUser) => ({ type: 'SAVE_USER', user }) as const,
  saveUsers: (payload: Normalized<ChatUser>) => ({ type: 'SAVE_USERS', payload }) as const,

  saveChannels: (payload: Normalized<ChatChannel>) => ({ type: 'SAVE_CHANNELS', payload }) as const,
  channelChanged: (channel: ChatChannel) => ({ type: 'CHANNEL_CHANGED', channel }) as const,
  registerChannelHandler: (channelUrl: string, handlerType: HandlerType) =>
    ({ type: 'REGISTER_CHANNEL_HANDLER', channelUrl, handlerType }) as const,
  unregisterChannelHandler: (channelUrl: string, handlerType: HandlerType) =>
    ({ type: 'UNREGISTER_CHANNEL_HANDLER', channelUrl, handlerType }) as const,
  markAsRead: (channelUrl: string) => ({ type: 'MARK_AS_READ', channelUrl }) as const,

  sendMessage: (channelUrl: string, message: string) =>
    ({ type: 'SEND_MESSAGE', channelUrl, message }) as const,
  sendMessageOptimistic: (tempMessage: ChatMessage) =>
    ({ type: 'SEND_MESSAGE_OPTIMISTIC', tempMessage }) as const,
  sendMessageSuccess: (message: ChatMessage) => ({ type: 'SEND_MESSAGE_SUCCESS', message }) as const,
  sendMessageError: (tempMessage: ChatMessage) => ({ type: 'SEND_MESSAGE_ERROR', tempMessage }) as const,
  /** The service's own notices have no sender. */
  messageReceived: (message: ChatMessage, sender?: ChatUser) =>
    ({ type: 'MESSAGE_RECEIVED', message, sender }) as const,
  fetchLatestMessages: (channelUrl: string) => ({ type: 'FETCH_LATEST_MESSAGES', channelUrl }) as const,
  /** `noMoreText` is shown when there are none. */
  loadPreviousMessages: (channelUrl: string, timestamp: number, noMoreText?: string) =>
    ({ type: 'LOAD_PREVIOUS_MESSAGES', channelUrl, timestamp, noMoreText }) as const,
  saveMessages: (payload: Normalized<ChatMessage>) => ({ type: 'SAVE_MESSAGES', payload }) as const,

  ...reading,
  updateNotificationRead: (messageId: MessageId) => reading.updateNotificationRead({ messageId }),
  updateNotificationDismissedOptimistic,
  updateNotificationDismissedRevert,
  tryToDismissNotification: (messageId: MessageId, shouldGoBackAfter = false) =>
    ({ type: 'TRY_TO_DISMISS_NOTIFICATION', messageId, shouldGoBackAfter }) as const,
  dismissNotificationInsideWarning: (doNotShowAgain: boolean) =>
    ({ type: 'DISMISS_NOTIFICATION_INSIDE_WARNING', doNotShowAgain }) as const,
  showDismissWarning: (messageId: MessageId, shouldGoBackAfter = false) =>
    ({ type: 'SHOW_DISMISS_WARNING', messageId, shouldGoBackAfter }) as const,
  hideDismissWarning: () => ({ type: 'HIDE_DISMISS_WARNING' }) as const,
  hideDismissWarningForever: () => ({ type: 'HIDE_DISMISS_WARNING_FOREVER' }) as const,

  /** A notification was opened from its push, which may be before its message is here. */
  addNotification: (messageId: MessageId) => ({ type: 'ADD_NOTIFICATION', messageId }) as const,
  removeAllNotifications: () => ({ type: 'REMOVE_ALL_NOTIFICATIONS' }) as const,
};

export type ChatAction = ActionsOf<typeof chatAction>;
