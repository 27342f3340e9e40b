import { config } from '../config';
import { partner } from './partner';

export type EventParams = Record<string, unknown>;

const analytics = partner(config.FIREBASE, () => import('@react-native-firebase/analytics'));

export const firebaseAnalytics = {
  /** `null`: nobody is signed in. */
  setUserId: (id: string | null) => analytics((library) => library.setUserId(library.getAnalytics(), id)),
  logEvent: (name: string, params?: EventParams) =>
    analytics((library) => library.logEvent(library.getAnalytics(), name, params)),
};
