import type { firebaseAnalytics as phone } from './firebase';
import { sendAnalytics } from './localAnalytics';

const tell = sendAnalytics('firebase');

export const firebaseAnalytics: typeof phone = {
  setUserId: async (id) => tell('setUserId', { id }),
  logEvent: async (name, params) => tell('logEvent', { name, params }),
};
