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
import { call, put, type Routine, select } from '@/store/effects';
import { modalAction } from '@/store/modal/actions';
import { termsAndConditionsAction } from '@/store/termsAndConditions/actions';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { fetchTermsAndConditions } from '@/store/termsAndConditions/workers';
import { appMessages } from '@/vocabulary/appMessages';
import { paymentsAction } from './actions';
import { answer } from './answer';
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
    yield* answer(explain(error));
    return false;
  }
}

const ofLevelCredit = termsAndConditionsAction.fetchTermsAndConditions({ tncType: 'level_credit' });

const announce = (text: string) => answer(text, 'success');

// All tell whether it went well.

export const creditReportingOptIn = (input: CreditReportingOptinInput) =>
  changeMembership(
    () => call(payments.creditReportingOptIn, input),
    'You have successfully opted into credit reporting',
    appMessages.failedToOptIn,
  );

/** LevelCredit has terms of its own. Nobody agrees to terms that never arrived, so without them nothing is sent. */
export function* levelCreditOptIn(input: CreditReportingOptinInput) {
  if ((yield* select(termsAndConditionsSelector.getLCTermsId)) === -1)
    yield* call(fetchTermsAndConditions, ofLevelCredit);
  const termsId = yield* select(termsAndConditionsSelector.getLCTermsId);
  if (termsId === -1) {
    const error = new Error('They are not available at the moment');
    yield* answer(appMessages.failedToAcceptTerms(error));
    return false;
  }
  yield* put(termsAndConditionsAction.acceptTermsAndConditions(termsId));
  return yield* creditReportingOptIn(input);
}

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
  if (sent.state === 'failed') yield* answer(explainPurchase(sent.error));
  if (sent.state === 'busy') yield* answer(appMessages.lookBackUnderWay, 'warning');
  return sent.state === 'done' || sent.state === 'made';
}
