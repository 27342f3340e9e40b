import { Linking } from 'react-native';
import type { openInApp as phone } from './inAppBrowser';

/** Opens a new tab, from which the page has no access to the app. */
export const openInApp = (url: string): ReturnType<typeof phone> => Linking.openURL(url);
