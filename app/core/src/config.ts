import { localPartners, localServices } from './localServices';
import ownServers from './ownServers';

// The values that a build is made with. Expo writes `process.env.EXPO_PUBLIC_…` into the bundle only where it
// is spelled out, so every key stands here once and the rest of the app reads `config`.
const given = {
  ...ownServers,

  APP_STORAGE: process.env.EXPO_PUBLIC_APP_STORAGE,
  APP_TYPE: process.env.EXPO_PUBLIC_APP_TYPE,
  ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT,

  BEST_EGG_PAGES_URL: process.env.EXPO_PUBLIC_BEST_EGG_PAGES_URL,
  BEST_EGG_HOST: process.env.EXPO_PUBLIC_BEST_EGG_HOST,
  BEST_EGG_INTERNAL_API_KEY: process.env.EXPO_PUBLIC_BEST_EGG_INTERNAL_API_KEY,

  SENTRY_DSN_IOS_TOLVA: process.env.EXPO_PUBLIC_SENTRY_DSN_IOS_TOLVA,
  SENTRY_DSN_ANDROID_TOLVA: process.env.EXPO_PUBLIC_SENTRY_DSN_ANDROID_TOLVA,
  LAUNCHDARKLY_API_KEY: process.env.EXPO_PUBLIC_LAUNCHDARKLY_API_KEY,
  PENDO_KEY: process.env.EXPO_PUBLIC_PENDO_KEY,
  CLEVERTAP_ID: process.env.EXPO_PUBLIC_CLEVERTAP_ID,
  FIREBASE: process.env.EXPO_PUBLIC_FIREBASE,
  BRANCH_KEY: process.env.EXPO_PUBLIC_BRANCH_KEY,

  APP_UPGRADE_URL: process.env.EXPO_PUBLIC_APP_UPGRADE_URL,
  APP_UPGRADE_APP_NAME: process.env.EXPO_PUBLIC_APP_UPGRADE_APP_NAME,
  APP_UPGRADE_KEY: process.env.EXPO_PUBLIC_APP_UPGRADE_KEY,
  APPLE_STORE_ID: process.env.EXPO_PUBLIC_APPLE_STORE_ID,

  GOOGLE_WEB_CLIENT_ID: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID,
  GOOGLE_IOS_CLIENT_ID: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID,
  FACEBOOK_APP_ID: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID,

  OLD_WEB_APP_URL: process.env.EXPO_PUBLIC_OLD_WEB_APP_URL,
  SUPPORT_EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL,
  SUPPORT_PHONE: process.env.EXPO_PUBLIC_SUPPORT_PHONE,
  SUPPORT_URL: process.env.EXPO_PUBLIC_SUPPORT_URL,
  WEBSITE_URL: process.env.EXPO_PUBLIC_WEBSITE_URL,
  DEEP_LINK_URL: process.env.EXPO_PUBLIC_DEEP_LINK_URL,
  LEVEL_CREDIT_URL: process.env.EXPO_PUBLIC_LEVEL_CREDIT_URL,
  LOOKBACK_VIDEO_URL: process.env.EXPO_PUBLIC_LOOKBACK_VIDEO_URL,
};

export type ConfigKey = keyof typeof given;
export type Config = Readonly<Record<ConfigKey, string>>;

const inBrowser = typeof document !== 'undefined';

/** Where the local services are: where the build is told, or at the page's own address. Empty with a real API. */
export const localOrigin = given.API_URL
  ? ''
  : process.env.EXPO_PUBLIC_LOCAL_SERVICES?.replace(/\/$/, '') || (inBrowser ? location.origin : '');

function localConfig(): Partial<Record<ConfigKey, string>> {
  if (!localOrigin) return {};
  return inBrowser
    ? { ...localServices(localOrigin), ...localPartners(localOrigin) }
    : localServices(localOrigin);
}

function readConfig(): Config {
  const local = localConfig();
  const keys = Object.keys(given) as ConfigKey[];
  return Object.fromEntries(keys.map((key) => [key, given[key] || local[key] || ''])) as Config;
}

/** An absent value is the empty text: the facility that it belongs to then stays quiet. */
export const config = readConfig();
