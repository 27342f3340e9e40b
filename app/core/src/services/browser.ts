import { Linking } from 'react-native';
import { openBrowserAsync } from 'expo-web-browser';
import { log } from './logger';

export type BrowserColors = { iosControls: string; bar: string };
let colors: BrowserColors | undefined;

const pages = /^https?:\/\//i;
const otherApps = /^(https?:\/\/|tel:|mailto:)/i;

export const browser = {
  configure(next: BrowserColors): void {
    colors = next;
  },

  /** In the app's own browser tab, or handed to whichever app on the phone opens such an address. */
  open(url: string | undefined | null, inApp = true): void {
    if (!url || !(inApp ? pages : otherApps).test(url)) return log('invalid url: ', url);
    const opening = inApp
      ? openBrowserAsync(url, {
          toolbarColor: colors?.bar,
          controlsColor: colors?.iosControls,
          showTitle: false,
          enableDefaultShareMenuItem: true,
        })
      : Linking.openURL(url);
    opening.catch((error: unknown) => log("Don't know how to open url: ", url, error));
  },
};
