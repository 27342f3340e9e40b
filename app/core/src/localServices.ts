/** The path of each service on the one port of the local services. The services' own router reads it too. */
export const servicePaths = {
  api: '/api',
  payments: '/payments-service', // "/payments" is a screen of the app
  workOrders: '/work-orders',
  checklist: '/checklist',
  amenities: '/amenities',
  socket: '/socket',
  chat: '/chat-service',
  versions: '/versions',
  flags: '/flags',
  errors: '/errors',
  analytics: '/analytics',
  guides: '/guides',
  push: '/push',
  flexRent: '/flex-rent',
  signIn: '/sign-in-provider',
  pages: '/pages',
} as const;
export type ServiceName = keyof typeof servicePaths;

const addresses =
  (origin: string) =>
  (name: ServiceName, path = '') =>
    origin + servicePaths[name] + path;
const key = 'local'; // real services don't accept it

/** A build configuration that points every service at the local ones. */
export function localServices(origin: string) {
  const at = addresses(origin);
  return {
    API_URL: at('api'),
    APP_STORAGE: 'tolva',
    APP_TYPE: 'tolva_resident',
    ENVIRONMENT: 'local',

    PAYMENT_URL: at('payments', '/graphql'),
    PAYMENT_STATUS_URL: at('payments', '/status'),
    NEXT_AUTO_PAY_URL: at('payments', '/next-autopay'),
    AUTOPAY_FLOW_URL: at('payments', '/autopay-flow'),
    PP_RETURN_URL: at('pages', '/paypal/return'),
    PP_CANCEL_URL: at('pages', '/paypal/cancel'),

    MIMO_ENDPOINT: at('checklist'),
    AMENITIES_URL: at('amenities'),
    SOCKET_URL: at('socket').replace(/^http/, 'ws'),

    BEST_EGG_PAGES_URL: at('flexRent'),
    BEST_EGG_HOST: at('flexRent'),
    BEST_EGG_INTERNAL_API_KEY: key,

    APP_UPGRADE_URL: at('versions'),
    APP_UPGRADE_APP_NAME: 'Tolva',
    APP_UPGRADE_KEY: key,
    APPLE_STORE_ID: '1',

    OLD_WEB_APP_URL: at('pages', '/web-app'),
    SUPPORT_EMAIL: 'support@example.test',
    SUPPORT_PHONE: '555-0100',
    SUPPORT_URL: at('pages', '/support'),
    WEBSITE_URL: at('pages'),
    DEEP_LINK_URL: at('pages', '/links'),
    LEVEL_CREDIT_URL: at('pages', '/level-credit'),
    LOOKBACK_VIDEO_URL: at('pages', '/lookback-video'),
  };
}

/**
 * For the partners' own libraries. Only the browser build speaks to local ones; on a phone they would be called for
 * real.
 */
export function localPartners(origin: string) {
  const at = addresses(origin);
  return {
    SENTRY_DSN_IOS_TOLVA: at('errors'),
    SENTRY_DSN_ANDROID_TOLVA: at('errors'),
    LAUNCHDARKLY_API_KEY: key,
    PENDO_KEY: key,
    CLEVERTAP_ID: key,
    FIREBASE: key,
    BRANCH_KEY: key,
    GOOGLE_WEB_CLIENT_ID: key,
    GOOGLE_IOS_CLIENT_ID: key,
    FACEBOOK_APP_ID: key,
  };
}
