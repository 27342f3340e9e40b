import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { config } from '../config';
import { createLoggerWithTag } from '../services/logger';
import { os } from './os';

/** What the chat service says of the message that a notification announces. Nothing of it is certain. */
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

/** The two systems and the chat service each put a notification's own fields elsewhere. */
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
  /** Receives messages while the app isn't running. To be called at start-up, outside any component. */
  registerBackgroundTask(handler: Listener<unknown>): void {
    defineTask(BACKGROUND_TASK, async ({ data }) => handler(data));
    Notifications.registerTaskAsync(BACKGROUND_TASK).catch((error: unknown) =>
      log('no background task', error),
    );
  },

  /** Asks the resident only when they haven't answered yet. */
  async requestPermission(): Promise<boolean> {
    // Android asks only for an app that has a channel to be silenced.
    if (os === 'android') {
      const importance = Notifications.AndroidImportance.DEFAULT;
      await Notifications.setNotificationChannelAsync(CHANNEL, { name: 'Notifications', importance });
    }
    const current = await Notifications.getPermissionsAsync();
    return current.granted || (await Notifications.requestPermissionsAsync()).granted;
  },

  /** The phone's address for push messages: Apple's or Firebase's. None on Android without Firebase. */
  async getToken(): Promise<string | undefined> {
    if (os === 'android' && !config.FIREBASE) return undefined;
    const token: { data: string } = await Notifications.getDevicePushTokenAsync();
    return token.data;
  },

  /** Whatever is still sent to the token reaches nobody. The next one that is asked for is new. */
  giveUpToken: (): Promise<void> => Notifications.unregisterForNotificationsAsync(),

  /** Those in the phone's list, and a tap that nobody has followed yet. */
  async forgetNotifications(): Promise<void> {
    Notifications.clearLastNotificationResponse();
    await Notifications.dismissAllNotificationsAsync();
  },

  /** Every tap on a notification, once: also the one that opened the app, however long ago. */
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
