import type { StackLinks } from '@/navigation/routes';

/** The pages of the chat's first screen, for its parameter `CHAT_TAB_INDEX`. */
export const chatTabIndexes = { CONVERSATIONS: 0, NOTIFICATIONS: 1 } as const;

const { CONVERSATIONS, NOTIFICATIONS } = chatTabIndexes;
/** An address has texts only. */
const readTab = (text: string) => (text === String(NOTIFICATIONS) ? NOTIFICATIONS : CONVERSATIONS);

type NotificationScreens = {
  Notification: { messageId: number; shouldRenderDismiss?: boolean };
  NotificationHistory: undefined;
};

export type ChatParams = NotificationScreens & {
  ChatTabs: { CHAT_TAB_INDEX?: number } | undefined;
  ChatView: { channelName?: string; channelUrl: string };
};

/** The stack of residents who only pay here and so have no chat. */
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
