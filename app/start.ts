import { api } from '@core/api';
import { config } from '@core/config';
import { push } from '@core/platform/push';
import { deviceInfo } from '@core/services/deviceInfo';
import { log } from '@core/services/logger';
import { sentry } from '@core/services/sentry';
import { storage } from '@core/services/storage';
import { tracker } from '@core/services/tracker';
import { redrawFailedViewsOn } from '@core/views/loading/ErrorBoundary';
import { followBrand } from './shell/brand';
import { followSignIns } from './shell/startUp';
import { warnWhenFull } from './shell/warnings/warnWhenFull';
import { persistor, store } from '@/root/store';

/** Makes every service ready before the first view is drawn. */
function setup(): void {
  storage.setAppKey(config.APP_STORAGE);
  sentry.configure({
    iosDsn: config.SENTRY_DSN_IOS_TOLVA,
    androidDsn: config.SENTRY_DSN_ANDROID_TOLVA,
    environment: config.ENVIRONMENT,
  });
  tracker.configure([tracker.services.FIREBASE, tracker.services.CLEVERTAP]);
  api.configure({
    appVersion: deviceInfo.getVersion(),
    appType: config.APP_TYPE,
    apiUrl: config.API_URL,
    paymentUrl: config.PAYMENT_URL,
    paymentStatusUrl: config.PAYMENT_STATUS_URL,
    nextAutoPayUrl: config.NEXT_AUTO_PAY_URL,
    autoPayFlowUrl: config.AUTOPAY_FLOW_URL,
    mimoUrl: config.MIMO_ENDPOINT,
    amenitiesUrl: config.AMENITIES_URL,
  });
}

export function start(): void {
  setup(); // first of all: from then on a failure is reported
  followBrand(store);
  followSignIns(store, persistor);
  redrawFailedViewsOn(store.subscribe);
  warnWhenFull();
  push.registerBackgroundTask((message) => log('received a message', message));
}
