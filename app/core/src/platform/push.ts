import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { config } from '../config';
import { createLoggerWithTag } from '../services/logger';
import { os } from './os';

/** What the chat service says about the message of a notification. Each field may be missing. */
export type ChatPush = {
  channel?: { name?: string; channel_url?: string; custom_type?: string };
  message_id?: number;
  /** The message's own data, as text. */
  data?: string;
};
export type PushPayload = { notification: { data: { sendbird?: ChatPush } } };

type Listener<T> = (value: T) => void;

const BACKGROUND_TASK = 'push-message';
const CHANNEL = 'default'; // as in app.json
const log = createLoggerWithTag('Push');

/** Android, iOS and the chat service each have the content of a notification in another place. */
function payloadOf({ request: { content, trigger } }: Notifications.Notification): PushPayload {
  const remote = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  const data = { ...remote?.remoteMessage?.data, ...remote?.payload, ...content.data };
  return { notification: { data: { sendbird: readChatPush(data.sendbird) } } };
}

function readChatPush(value: unknown): ChatPush | undefined {
  if (typeof value !== 'string') return value ?? undefined;
  try {
    return JSON.parse(value);
  } catch (error) {
    log('unreadable notification', error);
    return undefined;
  }
}

let lastTapped = '';

export const push = {
  /** Receives messages while the app isn't running. Call it at the start, outside of any component. */
  registerBackgroundTask(handler: Listener<unknown>): void {
    defineTask(BACKGROUND_TASK, async ({ data }) => handler(data));
    Notifications.registerTaskAsync(BACKGROUND_TASK).catch((error: unknown) =>
      log('no background task', error),
    );
  },

  /** Asks the resident unless they have answered before. */
  async requestPermission(): Promise<boolean> {
    // Android shows the question only if the app has a notification channel.
    if (os === 'android') {
      const importance = Notifications.AndroidImportance.DEFAULT;
      await Notifications.setNotificationChannelAsync(CHANNEL, { name: 'Notifications', importance });
    }
    const current = await Notifications.getPermissionsAsync();
    return current.granted || (await Notifications.requestPermissionsAsync()).granted;
  },

  /** The phone's push token from Apple or Firebase. Android has none without Firebase. */
  async getToken(): Promise<string | undefined> {
    if (os === 'android' && !config.FIREBASE) return undefined;
    const token: { data: string } = await Notifications.getDevicePushTokenAsync();
    return token.data;
  },

  /** Makes the push token invalid. The next `getToken` returns a new one. */
  giveUpToken: (): Promise<void> => Notifications.unregisterForNotificationsAsync(),

  /** Removes the notifications on the phone, and a tap that the app hasn't handled yet. */
  async forgetNotifications(): Promise<void> {
    Notifications.clearLastNotificationResponse();
    await Notifications.dismissAllNotificationsAsync();
  },

  /** Calls back once for each tapped notification, also for the one that opened the app. */
  onTapped(listener: Listener<PushPayload>): () => void {
    function tell({ notification }: Notifications.NotificationResponse) {
      const { identifier } = notification.request;
      if (identifier === lastTapped) return;
      lastTapped = identifier;
      Notifications.clearLastNotificationResponse();
      listener(payloadOf(notification));
    }
    const subscription = Notifications.addNotificationResponseReceivedListener(tell);
    const opening = Notifications.getLastNotificationResponse();
    if (opening) tell(opening);
    return () => subscription.remove();
  },
};
