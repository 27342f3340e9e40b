import { keyValueStorage } from '../platform/keyValueStorage';
import { log } from './logger';

let appKey = '';
const pushTokenKey = () => `${appKey}:APNS_TOKEN_KEY`;
const pushReceiverKey = () => `${appKey}:PUSH_RECEIVER`;

export const storage = {
  setAppKey(key: string): void {
    appKey = key;
  },
  setIOSPushToken(token: string): void {
    keyValueStorage
      .setItem(pushTokenKey(), token)
      .catch((error: unknown) => log('push token not stored', error));
  },
  getIOSPushToken: (): Promise<string | null> => keyValueStorage.getItem(pushTokenKey()),

  /** The chat user for whom this phone receives push messages, or may still receive them after a sign-out. */
  getPushReceiver: (): Promise<string | null> => keyValueStorage.getItem(pushReceiverKey()),
  setPushReceiver: (userId: string | null): Promise<void> =>
    userId === null
      ? keyValueStorage.removeItem(pushReceiverKey())
      : keyValueStorage.setItem(pushReceiverKey(), userId),
};
