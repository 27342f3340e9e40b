import { keyValueStorage } from '../platform/keyValueStorage';
import { log } from './logger';

let appKey = '';
const pushTokenKey = () => `${appKey}:APNS_TOKEN_KEY`;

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
};
