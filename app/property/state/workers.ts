import { api, ApiError } from '@core/api';
import { browser } from '@core/services/browser';
import { log } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { call, select, takeLatest, takeLeading, type WorkerGroup } from '@/store/effects';
import { underCancelableOverlay } from '@/store/loading/workers';
import { answer } from '@/store/message/answer';
import { checklistWorkers } from '../checklist/state/workers';
import { accessCodeAction, paymentAction } from './actions';
import { workOrderWorkers } from './workOrderWorkers';

/** For properties where rent is paid on a web page. */
function* openPaymentSite() {
  const page = browser.openLater();
  let address: string | undefined;
  try {
    const link = yield* underCancelableOverlay(() => call(api.getPaymentLink), 'Opening the payment page');
    if (!link) return;
    if (!browser.isPage(link.rent))
      throw new Error('The payment page is not available. Please contact your property manager.');
    address = link.rent;
  } catch (error) {
    log('no payment page', error);
    yield* error instanceof ApiError && error.statusCode === 404
      ? answer(appMessages.noPaymentAccess, 'warning')
      : answer(appMessages.failedToOpenPayment(error));
  } finally {
    page.show(address); // without an address it closes the empty tab, also after a sign-out
  }
}

function* fetchPaymentInfo() {
  const userId = yield* select(authSelector.getUserId);
  yield* carryOut(paymentAction, 'fetchPaymentInfo', () => call(api.getPaymentBalance, userId));
}

function* fetchAccessCode() {
  const userId = yield* select(authSelector.getUserId);
  yield* carryOut(
    accessCodeAction,
    'fetchAccessCode',
    () => call(api.getAccessCode, userId),
    appMessages.failedToGetAccessCode,
  );
}

export const propertyWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLeading('OPEN_PAYMENT_SITE', openPaymentSite),
    takeLatest('FETCH_PAYMENT_INFO', fetchPaymentInfo),
    takeLatest('FETCH_ACCESS_CODE', fetchAccessCode),
    ...checklistWorkers.defaultWatchers,
    ...workOrderWorkers.defaultWatchers,
  ],
};
