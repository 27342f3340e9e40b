import { Linking } from 'react-native';
import type { openInApp as phone } from './inAppBrowser';

/** A tab of its own, from which the page has no hold on the app. */
export const openInApp = (url: string): ReturnType<typeof phone> => Linking.openURL(url);
