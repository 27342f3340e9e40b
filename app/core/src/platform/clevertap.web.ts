import type { cleverTapClient as phone } from './clevertap';
import { sendAnalytics } from './localAnalytics';

const tell = sendAnalytics('clevertap');

export const cleverTapClient: typeof phone = {
  login: async (profile) => tell('login', { profile }),
  updateProfile: async (profile) => tell('updateProfile', { profile }),
  logEvent: async (name, params) => tell('logEvent', { name, params }),
  logScreen: async (name) => tell('logScreen', { name }),
  getInitialUrl: async (answer) => answer(null, null), // the page's address is followed like any other link
};
