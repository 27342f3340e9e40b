import { cleverTapClient } from '../platform/clevertap';
import type { EventParams } from '../platform/firebase';
import { log } from './logger';
import { id } from '../utils/id';
import { sanitize } from '../utils/sanitize';

let hasUser = false;

export const clevertap = {
  setUser(profile: object): void {
    hasUser = true;
    void cleverTapClient.login(sanitize(profile));
  },
  updateUser(profile: object): void {
    hasUser = true;
    void cleverTapClient.updateProfile(sanitize(profile));
  },

  /** CleverTap has no sign-out and counts everything for its last user, so an anonymous user takes their place. */
  forgetUser(): void {
    if (hasUser) void cleverTapClient.login({ Identity: id.generateId() });
    hasUser = false;
  },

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
