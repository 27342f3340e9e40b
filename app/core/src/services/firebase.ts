import { firebaseAnalytics, type EventParams } from '../platform/firebase';

const LONGEST_NAME = 40;

export const firebase = {
  init: (userId: string | number): void => void firebaseAnalytics.setUserId(String(userId)),
  forgetUser: (): void => void firebaseAnalytics.setUserId(null),

  /** The phone's push token. On Android it comes from Firebase. */
  async getFCMToken(): Promise<string | undefined> {
    const { push } = await import('../platform/push');
    return push.getToken();
  },

  /** Firebase refuses longer names; ours still differ when they are cut. */
  logEvent: (name: string, params?: EventParams): void =>
    void firebaseAnalytics.logEvent(name.slice(0, LONGEST_NAME), params),

  logScreen: (name: string): void =>
    void firebaseAnalytics.logEvent('screen_view', { screen_name: name, screen_class: name }),
};
