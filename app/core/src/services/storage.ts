import { keyValueStorage } from '../platform/keyValueStorage';
import { log } from './logger';

let appKey = '';
const pushTokenKey = () => `${appKey}:APNS_TOKEN_KEY`;
const strayTokenKey = () => `${appKey}:STRAY_PUSH_TOKEN`;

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

  /** Whether this phone may still receive push messages for a resident who has signed out. */
  hasStrayPushToken: async (): Promise<boolean> => (await keyValueStorage.getItem(strayTokenKey())) !== null,
  setStrayPushToken: (isStray: boolean): Promise<void> =>
    isStray ? keyValueStorage.setItem(strayTokenKey(), 'yes') : keyValueStorage.removeItem(strayTokenKey()),
};
