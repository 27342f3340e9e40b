import { config } from '../config';
import { partner } from './partner';
import type { EventParams } from './firebase';

const cleverTap = partner(config.CLEVERTAP_ID, () => import('clevertap-react-native'));

export const cleverTapClient = {
  login: (profile: object) => cleverTap((library) => library.onUserLogin(profile)),
  updateProfile: (profile: object) => cleverTap((library) => library.profileSet(profile)),
  logEvent: (name: string, params?: EventParams) =>
    cleverTap((library) => library.recordEvent(name, params ?? {})),
  logScreen: (name: string) => cleverTap((library) => library.recordScreenView(name)),
  getInitialUrl: (answer: (error: unknown, link: unknown) => void) =>
    cleverTap((library) => library.getInitialUrl(answer)),
};
