import { Linking } from 'react-native';
import { openInApp } from '../platform/inAppBrowser';
import { reserveTab } from '../platform/reservedTab';
import { log } from './logger';

export type BrowserColors = { iosControls: string; bar: string };
let colors: BrowserColors | undefined;

const pages = /^https?:\/\//i;
const otherApps = /^(https?:\/\/|tel:|mailto:)/i;

const DOUBLE_TAP_MS = 500;
let last = { url: '', at: 0 };

/** The second half of a double tap would open the same page again. */
function isDoubleTap(url: string): boolean {
  const before = last;
  last = { url, at: Date.now() };
  return url === before.url && last.at - before.at < DOUBLE_TAP_MS;
}

export const browser = {
  configure(next: BrowserColors): void {
    colors = next;
  },

  isPage: (url: string | undefined | null): url is string => !!url && pages.test(url),

  /** For a page whose address is known only some time after the press. Without an address `show` opens nothing. */
  openLater() {
    const tab = reserveTab();
    return {
      show(url: string | undefined): void {
        if (!browser.isPage(url)) tab?.close();
        else if (tab) tab.go(url);
        else browser.open(url);
      },
    };
  },

  /** Opens a page inside the app or, without `inApp`, in the app that the phone has for such an address. */
  open(url: string | undefined | null, inApp = true): void {
    if (!url || !(inApp ? pages : otherApps).test(url)) return log('invalid url: ', url);
    if (isDoubleTap(url)) return;
    const opening = inApp
      ? openInApp(url, {
          toolbarColor: colors?.bar,
          controlsColor: colors?.iosControls,
          showTitle: false,
          enableDefaultShareMenuItem: true,
        })
      : Linking.openURL(url);
    opening.catch((error: unknown) => log("Don't know how to open url: ", url, error));
  },
};
