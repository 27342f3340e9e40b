import type { StackLinks } from '@/navigation/routes';

/** Values of the parameter `CHAT_TAB_INDEX`. */
export const chatTabIndexes = { CONVERSATIONS: 0, NOTIFICATIONS: 1 } as const;

const { CONVERSATIONS, NOTIFICATIONS } = chatTabIndexes;
/** Parameters in a browser's address are texts. */
const readTab = (text: string) => (text === String(NOTIFICATIONS) ? NOTIFICATIONS : CONVERSATIONS);

type NotificationScreens = {
  Notification: { messageId: number; shouldRenderDismiss?: boolean };
  NotificationHistory: undefined;
};

export type ChatParams = NotificationScreens & {
  ChatTabs: { CHAT_TAB_INDEX?: number } | undefined;
  ChatView: { channelName?: string; channelUrl: string };
};

/** The stack of payment-only residents, who have notifications but no chat. */
export type NotificationsParams = NotificationScreens & { Notifications: undefined };

export const chatLinks: StackLinks<ChatParams> = {
  initialRouteName: 'ChatTabs',
  screens: {
    ChatTabs: { path: '', parse: { CHAT_TAB_INDEX: readTab } },
    ChatView: {},
    Notification: {},
    NotificationHistory: {},
  },
};
export const notificationsLinks: StackLinks<NotificationsParams> = {
  initialRouteName: 'Notifications',
  screens: { Notifications: '', Notification: {}, NotificationHistory: {} },
};
