import { cleverTapClient } from '../platform/clevertap';
import type { EventParams } from '../platform/firebase';
import { log } from './logger';
import { sanitize } from '../utils/sanitize';

export const clevertap = {
  setUser: (profile: object): void => void cleverTapClient.login(sanitize(profile)),
  updateUser: (profile: object): void => void cleverTapClient.updateProfile(sanitize(profile)),
  logEvent: (name: string, params?: EventParams): void => void cleverTapClient.logEvent(name, params),
  logScreen: (name: string): void => void cleverTapClient.logScreen(name),

  /** Calls back only when a link of CleverTap opened the app. */
  getInitialUrl(callback: (link: string) => void): void {
    void cleverTapClient.getInitialUrl((error, link) => {
      if (typeof link === 'string' && link) callback(link);
      else if (error) log('CleverTap getInitialUrl error:', error);
    });
  },
};
