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
import { toDateTime } from '@core/utils/time';
import { edit } from '@/store/edits/edit';
import { call, put, type Routine, select } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { answer, tellOutcome } from '@/store/message/answer';
import { modalAction } from '@/store/modal/actions';
import { termsAndConditionsAction } from '@/store/termsAndConditions/actions';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { fetchTermsAndConditions } from '@/store/termsAndConditions/workers';
import { follow, sendOrExplain } from '@/store/unanswered/sendOnce';
import { appMessages } from '@/vocabulary/appMessages';
import { getEditValues } from '../creditReporting/optIn/values';
import { getIsInLookBack, getLevelCreditOptedIn } from '../rules/creditReporting';
import { paymentsAction } from './actions';
import { type Explain, read, sources } from './reading';
import { getKnownPurchase } from './known';
import { getPayments } from './selectors';

type Change = {
  ask: Routine<CreditReportingConfig>;
  /** Whether the configuration has the change. */
  isThere: (config: CreditReportingConfig) => boolean;
  success: string;
  explain: Explain;
};

/** Tells whether it succeeded. The service answers every change with the new configuration. */
function* changeMembership({ ask, isThere, success, explain }: Change) {
  const isDone = yield* edit(undefined, {
    thing: 'credit reporting',
    ask,
    save: paymentsAction.saveCreditReportingConfig,
    *verify() {
      return isThere(yield* call(sources.creditReportingConfig.read));
    },
    explain,
  });
  if (isDone) yield* put(modalAction.showModal({ main: 'Success!', sub: success }));
  return isDone;
}

const ofLevelCredit = termsAndConditionsAction.fetchTermsAndConditions({ tncType: 'level_credit' });

const optIn = (input: CreditReportingOptinInput, isThere: Change['isThere']) =>
  changeMembership({
    ask: () => call(payments.creditReportingOptIn, input),
    isThere,
    success: 'You have successfully opted into credit reporting',
    explain: appMessages.failedToOptIn,
  });

const getDay = (date = '') => toDateTime(date).toISODate();

/** Compares all details except the social security number and the birth date, which the service never returns. */
function hasDetails({ creditReportingDetails = {} }: CreditReportingConfig, sent: CreditReportingOptinInput) {
  const held = getEditValues(creditReportingDetails);
  const names = ['firstName', 'lastName', 'address', 'city', 'state', 'postalCode'] as const;
  const isSameLease =
    'leaseEndDate' in sent ? getDay(held.leaseEndDate) === getDay(sent.leaseEndDate) : held.leaseMonthToMonth;
  return isSameLease && names.every((name) => held[name].trim() === sent[name].trim());
}

/** Joins the property's own reporting. If the resident has joined already, it changes their details. */
export function* creditReportingOptIn(input: CreditReportingOptinInput) {
  const wasIn = (yield* select(getPayments)).creditReportingConfig?.optedIn;
  return yield* optIn(input, (config) => !!config.optedIn && (!wasIn || hasDetails(config, input)));
}

/**
 * Joins LevelCredit, which has its own terms. Nothing is sent if the terms can't be loaded, since the resident can't
 * have agreed to them, or if an earlier press has succeeded although its answer got lost.
 */
export function* levelCreditOptIn(input: CreditReportingOptinInput) {
  yield* read('creditReportingConfig');
  if (getLevelCreditOptedIn((yield* select(getPayments)).creditReportingConfig)) return true;
  if ((yield* select(termsAndConditionsSelector.getLCTermsId)) === -1)
    yield* call(fetchTermsAndConditions, ofLevelCredit);
  const termsId = yield* select(termsAndConditionsSelector.getLCTermsId);
  if (termsId === -1) {
    const error = new Error('The terms could not be loaded. Please try again later.');
    yield* answer(appMessages.failedToAcceptTerms(error));
    return false;
  }
  yield* put(termsAndConditionsAction.acceptTermsAndConditions(termsId, 'level_credit'));
  return yield* optIn(input, getLevelCreditOptedIn);
}

/** Shows a message while the request is running. */
const announcing = (text: string, ask: Routine<CreditReportingConfig>): Routine<CreditReportingConfig> =>
  function* () {
    yield* put(messageAction.showMessage(text, { type: 'success', isAnswer: true, givesWay: true }));
    return yield* call(ask);
  };

const optOut = (isThere: Change['isThere']) =>
  changeMembership({
    ask: announcing('Deactivating Credit Reporting', () => call(payments.creditReportingOptOut)),
    isThere,
    success: 'You have successfully deactivated credit reporting',
    explain: appMessages.failedToOptOut,
  });

// Some residents have both kinds of reporting, each with a flag of its own.
export const creditReportingOptOut = () => optOut(({ optedIn }) => !optedIn);
export const levelCreditOptOut = () => optOut((config) => !getLevelCreditOptedIn(config));

export const creditReportingReactivate = () =>
  changeMembership({
    ask: announcing('Reactivating Credit Reporting', () => call(payments.creditReportingReactivate)),
    isThere: getLevelCreditOptedIn,
    success: 'You have successfully reactivated credit reporting',
    explain: appMessages.failedToReactivate,
  });

/** The service's own text, which names the invalid field. */
function explainPurchase(error: unknown): string {
  const details = error instanceof PaymentsError ? error.extensions.details : undefined;
  const first: unknown = Array.isArray(details) ? details[0] : undefined;
  return object.isRecord(first) && string.isString(first.message) ? first.message : errorMessage(error);
}

function* readPurchase() {
  yield* call(sources.creditReportingConfig.read);
  return getKnownPurchase(yield* select(getPayments)) ?? [];
}

/** For residents who don't see the page that confirms the purchase. */
const welcomeToLookBack = () =>
  put(modalAction.showModal({ main: 'Success!', sub: 'You are enrolled in Lookback.' }));

/** Finds out what became of a purchase that got no answer, also after a restart. */
export const followLookBack = () =>
  follow('look-back', readPurchase, function* (found) {
    if (found.length > 0) yield* welcomeToLookBack();
    else yield* tellOutcome(appMessages.lookBackNotBought);
  });

/**
 * Buys the look-back, once. Tells whether it was bought: the form confirms that itself while it is open. Only the form
 * knows whether it is, since the resident may have left it and opened another one.
 */
export function* purchaseLookBack(input: PurchaseLookBackInput, isFormOpen: () => boolean) {
  const sent = yield* sendOrExplain('look-back', {
    read: readPurchase,
    *send() {
      if (getIsInLookBack((yield* select(getPayments)).creditReportingConfig)) return; // bought from another form or device
      const config = yield* call(payments.purchaseLookBack, input);
      yield* put(paymentsAction.saveCreditReportingConfig(config));
    },
    money: { waiting: appMessages.findingOutLookBack, follow: followLookBack },
    explain: explainPurchase,
  });
  if (sent && !isFormOpen()) yield* welcomeToLookBack();
  return !!sent;
}
