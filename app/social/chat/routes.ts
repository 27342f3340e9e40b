import type { StackLinks } from '@/navigation/routes';

export type ChatParams = {
  ChatTabs: { CHAT_TAB_INDEX?: number } | undefined;
  ChatView: { channelName?: string; channelUrl: string };
  Notification: undefined;
  NotificationHistory: undefined;
};

/** The stack of residents who only pay here and so have no chat. */
export type NotificationsParams = Pick<ChatParams, 'Notification' | 'NotificationHistory'> & {
  Notifications: undefined;
};

export const chatLinks: StackLinks<ChatParams> = {
  initialRouteName: 'ChatTabs',
  screens: { ChatTabs: '', ChatView: {}, Notification: {}, NotificationHistory: {} },
};
export const notificationsLinks: StackLinks<NotificationsParams> = {
  initialRouteName: 'Notifications',
  screens: { Notifications: '', Notification: {}, NotificationHistory: {} },
};
