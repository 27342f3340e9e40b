import { payments } from '@core/api/payments';
import { createLoggerWithTag } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { all, call, inBackground, put, type Routine, select, take } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { readCurrent } from '@/store/readCurrent';
import { unitSelector } from '@/store/unit/selectors';
import {
  type HistoryPage,
  type Kind,
  type PaymentData,
  type PaymentsAction,
  paymentsAction,
} from './actions';
import { HISTORY_PAGE, type PaymentsState } from './reducer';
import { getPayments } from './selectors';

const log = createLoggerWithTag('Payments');

async function getHistoryPage(after?: string): Promise<HistoryPage> {
  const { edges = [], pageInfo = {} } = await payments.getPaymentHistory(HISTORY_PAGE, after);
  return { data: edges, hasNextPage: pageInfo.hasNextPage ?? false };
}

/** Waits for the unit's record, which names the company. */
function* getCompanyMemos() {
  let company = yield* select(unitSelector.getCompanyUUID);
  while (!company || company === -1) {
    yield* take('FETCH_UNIT_SUCCESS');
    company = yield* select(unitSelector.getCompanyUUID);
  }
  return yield* call(payments.getCompanyMemos, company);
}

function* getBestEggStatus() {
  return yield* call(payments.getBestEggStatus, yield* select(authSelector.getUserId));
}

type Get<Data> = (payments: PaymentsState) => Data | undefined;

const source = <Data, Answer>(
  get: Get<Data>,
  ask: Routine<Answer>,
  save: (answer: Answer) => PaymentsAction,
) => ({
  /** Selects the data from the state. */
  get,
  /** Reads the data from the service into the state. */
  *read() {
    const answer = yield* call(readCurrent((state) => get(state.payments), ask));
    yield* put(save(answer));
    return answer;
  },
});

export const sources = {
  paymentStatus: source(
    ({ paymentStatus }) => paymentStatus,
    () => call(payments.getPaymentStatus),
    paymentsAction.savePaymentStatus,
  ),
  balanceDetail: source(
    ({ balanceDetail }) => balanceDetail.data,
    () => call(payments.getBalanceDetail),
    paymentsAction.saveBalanceDetail,
  ),
  paymentHistory: source(
    ({ paymentHistory }) => paymentHistory.data,
    () => call(getHistoryPage),
    paymentsAction.savePaymentHistory,
  ),
  statements: source(
    ({ statements }) => statements.data,
    () => call(payments.getStatements),
    paymentsAction.saveStatements,
  ),
  paymentMethods: source(
    ({ paymentMethods }) => paymentMethods.data,
    () => call(payments.getPaymentMethods),
    paymentsAction.savePaymentMethods,
  ),
  paymentOptions: source(
    ({ paymentOptions }) => paymentOptions.data,
    () => call(payments.getPaymentOptions),
    paymentsAction.savePaymentOptions,
  ),
  plaidItems: source(
    ({ plaidItems }) => plaidItems.data,
    () => call(payments.getPlaidItems),
    paymentsAction.savePlaidItems,
  ),
  autopays: source(
    ({ autopays }) => autopays.data,
    () => call(payments.getAutopays),
    paymentsAction.saveAutopays,
  ),
  autopayConfig: source(
    ({ autopays }) => autopays.config,
    () => call(payments.getAutopayConfig),
    paymentsAction.saveAutopayConfig,
  ),
  autopayFlow: source(
    ({ autopays }) => autopays.autoFlow,
    () => call(payments.getAutopayFlow),
    ({ state }) => paymentsAction.saveActiveAutopayFlow(state ?? ''),
  ),
  nextAutoPay: source(
    ({ autopays }) => autopays.nextAutoPay,
    () => call(payments.getNextAutoPay),
    ({ nextAutopay = {} }) => paymentsAction.saveNextAutoPay(nextAutopay),
  ),
  creditReportingConfig: source(
    ({ creditReportingConfig }) => creditReportingConfig,
    () => call(payments.getCreditReportingConfig),
    paymentsAction.saveCreditReportingConfig,
  ),
  reportedLevelCreditTrans: source(
    ({ reportedLevelCreditTrans }) => reportedLevelCreditTrans,
    () => call(payments.getReportedLevelCreditTrans),
    paymentsAction.saveReportedLevelCreditTrans,
  ),
  lookBackTrans: source(
    ({ lookBackTrans }) => lookBackTrans,
    () => call(payments.getLookBackTrans),
    paymentsAction.saveLookBackTrans,
  ),
  pmSettings: source(
    ({ pmSettings }) => pmSettings,
    () => call(payments.getPmSettings),
    paymentsAction.savePmSettings,
  ),
  cashPayConfig: source(
    ({ cashPayConfig }) => cashPayConfig,
    () => call(payments.getCashPayConfig),
    paymentsAction.saveCashPayConfig,
  ),
  companyMemos: source(
    ({ companyMemos }) => companyMemos.data,
    getCompanyMemos,
    paymentsAction.saveCompanyMemos,
  ),
  flexPay: source(({ flexPay }) => flexPay, getBestEggStatus, paymentsAction.saveBestEggStatus),
} satisfies { [Name in Kind]: { get: Get<PaymentData[Name]>; read: Routine<unknown> } };

/** Returns the message for a failure. Without this function no message is shown. */
export type Explain = (error: unknown) => string;

/**
 * Reads one kind of data and tells whether it succeeded. A failure leaves the data as they were. `isAnswer`: the
 * resident has asked for it by a press.
 */
export function* read(kind: Kind, explain?: Explain, isAnswer = false) {
  yield* put(paymentsAction.setHasFailed(kind, false));
  try {
    yield* call(sources[kind].read as Routine<unknown>);
    return true;
  } catch (error) {
    log(kind, 'not read', error);
    yield* put(paymentsAction.setHasFailed(kind, true));
    if (explain) yield* put(messageAction.showMessage(explain(error), { isAnswer }));
    return false;
  }
}

/** Reads several kinds in parallel. */
export const readAll = (kinds: readonly Kind[], explain?: Explain) =>
  all(kinds.map((kind) => call(read, kind, explain)));

export const shownAtHome: readonly Kind[] = [
  'paymentStatus',
  'balanceDetail',
  'nextAutoPay',
  'paymentHistory',
  'autopays',
  'autopayConfig',
  'autopayFlow',
  'paymentMethods',
  'paymentOptions',
  'plaidItems',
  'statements',
  'creditReportingConfig',
  'pmSettings',
  'cashPayConfig',
];

/**
 * Reads everything that the payments home shows, without waiting for the company's memos and the Flexible Rent partner.
 * `isQuiet`: the resident didn't ask for it, so failures show no message.
 */
export function* load({ isQuiet = false } = {}) {
  yield* put(paymentsAction.startLoading());
  yield* inBackground(read, 'companyMemos');
  yield* inBackground(read, 'flexPay');
  yield* readAll(shownAtHome, isQuiet ? undefined : appMessages.failedToFetchPaymentInfo);
}

let isReadingPage = false;

/** Reads the next page of the history. Does nothing while one is being read. */
export function* readNextPage() {
  const { data, hasNextPage } = (yield* select(getPayments)).paymentHistory;
  if (isReadingPage || !hasNextPage) return;
  const last = data?.at(-1)?.cursor;
  isReadingPage = true;
  try {
    const page = yield* call(getHistoryPage, last);
    const { paymentHistory } = yield* select(getPayments);
    const isNext = paymentHistory.data?.at(-1)?.cursor === last; // the list may have been refreshed
    if (isNext) yield* put(paymentsAction.saveNextPaymentHistory(page));
  } catch (error) {
    log('next page not read', error);
    yield* put(messageAction.showMessage(appMessages.failedToGetPaymentHistory(error)));
  } finally {
    isReadingPage = false;
  }
}
