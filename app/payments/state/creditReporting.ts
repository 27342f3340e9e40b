import { PaymentsError } from '@core/api';
import { payments } from '@core/api/payments';
import type {
  CreditReportingConfig,
  CreditReportingOptinInput,
  PurchaseLookBackInput,
} from '@core/api/types';
import { errorMessage } from '@core/utils/messages';
import { object } from '@core/utils/object';
import { string } from '@core/utils/string';
import { call, put, type Routine } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { modalAction } from '@/store/modal/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { paymentsAction } from './actions';
import { type Explain, markChanged } from './loading';
import { sendOnce } from './sendOnce';

/** Every change is answered by how credit reporting stands then. */
function* change(ask: Routine<CreditReportingConfig>) {
  const config = yield* call(ask);
  markChanged('creditReportingConfig');
  yield* put(paymentsAction.saveCreditReportingConfig(config));
}

function* changeMembership(ask: Routine<CreditReportingConfig>, success: string, explain: Explain) {
  try {
    yield* change(ask);
    yield* put(modalAction.showModal({ main: 'Success!', sub: success }));
    return true;
  } catch (error) {
    yield* put(messageAction.showMessage(explain(error)));
    return false;
  }
}

const announce = (text: string) => put(messageAction.showMessage(text, { type: 'success' }));

// All tell whether it went well.

export const creditReportingOptIn = (input: CreditReportingOptinInput) =>
  changeMembership(
    () => call(payments.creditReportingOptIn, input),
    'You have successfully opted into credit reporting',
    appMessages.failedToOptIn,
  );

export function* creditReportingOptOut() {
  yield* announce('Deactivating Credit Reporting');
  return yield* changeMembership(
    () => call(payments.creditReportingOptOut),
    'You have successfully deactivated credit reporting',
    appMessages.failedToOptOut,
  );
}

export function* creditReportingReactivate() {
  yield* announce('Reactivating Credit Reporting');
  return yield* changeMembership(
    () => call(payments.creditReportingReactivate),
    'You have successfully reactivated credit reporting',
    appMessages.failedToReactivate,
  );
}

/** The service's own words, which name the field that it doesn't like. */
function explainPurchase(error: unknown): string {
  const details = error instanceof PaymentsError ? error.extensions.details : undefined;
  const first: unknown = Array.isArray(details) ? details[0] : undefined;
  return object.isRecord(first) && string.isString(first.message) ? first.message : errorMessage(error);
}

/** Buys the reporting of past payments. */
export function* purchaseLookBack(input: PurchaseLookBackInput) {
  const sent = yield* sendOnce(
    'lookBack',
    () => change(() => call(payments.purchaseLookBack, input)),
    explainPurchase,
  );
  if (sent.state === 'failed') yield* put(messageAction.showMessage(explainPurchase(sent.error)));
  return sent.state === 'done' || sent.state === 'made';
}
