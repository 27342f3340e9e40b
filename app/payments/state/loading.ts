import { payments } from '@core/api/payments';
import { createLoggerWithTag } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { all, call, inBackground, put, type Routine, select, take } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { unitSelector } from '@/store/unit/selectors';
import { type HistoryPage, type PaymentsAction, paymentsAction } from './actions';
import { getPayments } from './selectors';

const log = createLoggerWithTag('Payments');

const PAGE = 20;

async function getHistoryPage(after?: string): Promise<HistoryPage> {
  const { edges = [], pageInfo = {} } = await payments.getPaymentHistory(PAGE, after);
  return { data: edges, hasNextPage: pageInfo.hasNextPage ?? false };
}

/** The record of the resident's home, which names the company, may still be on its way. */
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

/** How the service is asked for a kind of data, and how its answer is saved. */
function source<Answer>(
  ask: Routine<Answer>,
  save: (answer: Answer) => PaymentsAction,
): Routine<PaymentsAction> {
  return function* () {
    return save(yield* call(ask));
  };
}

const sources = {
  paymentStatus: source(() => call(payments.getPaymentStatus), paymentsAction.savePaymentStatus),
  balanceDetail: source(() => call(payments.getBalanceDetail), paymentsAction.saveBalanceDetail),
  paymentHistory: source(() => call(getHistoryPage), paymentsAction.savePaymentHistory),
  statements: source(() => call(payments.getStatements), paymentsAction.saveStatements),
  paymentMethods: source(() => call(payments.getPaymentMethods), paymentsAction.savePaymentMethods),
  paymentOptions: source(() => call(payments.getPaymentOptions), paymentsAction.savePaymentOptions),
  plaidItems: source(() => call(payments.getPlaidItems), paymentsAction.savePlaidItems),
  autopays: source(() => call(payments.getAutopays), paymentsAction.saveAutopays),
  autopayConfig: source(() => call(payments.getAutopayConfig), paymentsAction.saveAutopayConfig),
  autopayFlow: source(
    () => call(payments.getAutopayFlow),
    ({ state }) => paymentsAction.saveActiveAutopayFlow(state ?? ''),
  ),
  nextAutoPay: source(
    () => call(payments.getNextAutoPay),
    ({ nextAutopay = {} }) => paymentsAction.saveNextAutoPay(nextAutopay),
  ),
  creditReportingConfig: source(
    () => call(payments.getCreditReportingConfig),
    paymentsAction.saveCreditReportingConfig,
  ),
  reportedLevelCreditTrans: source(
    () => call(payments.getReportedLevelCreditTrans),
    paymentsAction.saveReportedLevelCreditTrans,
  ),
  lookBackTrans: source(() => call(payments.getLookBackTrans), paymentsAction.saveLookBackTrans),
  pmSettings: source(() => call(payments.getPmSettings), paymentsAction.savePmSettings),
  cashPayConfig: source(() => call(payments.getCashPayConfig), paymentsAction.saveCashPayConfig),
  companyMemos: source(getCompanyMemos, paymentsAction.saveCompanyMemos),
  flexPay: source(getBestEggStatus, paymentsAction.saveBestEggStatus),
};
export type Kind = keyof typeof sources;

// Requests overlap, with each other and with what the resident changes. Their order tells which answers still count.
let now = 0;
const asked: Partial<Record<Kind, number>> = {};
const changed: Partial<Record<Kind, number>> = {};

/** What the service was asked before this moment doesn't know of the change. */
export const markChanged = (kind: Kind) => void (changed[kind] = ++now);

/** What the resident is told of a failure; without it the failure is silent. */
export type Explain = (error: unknown) => string;

/**
 * Asks for one kind of data and tells whether it came. After a failure the data stay as they were. `isAnswer`: a press
 * waits for them.
 */
export function* read(kind: Kind, explain?: Explain, isAnswer = false) {
  try {
    let time: number;
    let save: PaymentsAction;
    do {
      time = ++now;
      save = yield* call(sources[kind]);
    } while (time < (changed[kind] ?? 0));
    if (time < (asked[kind] ?? 0)) return true; // a later request has been answered already
    asked[kind] = time;
    yield* put(save);
    return true;
  } catch (error) {
    log(kind, 'not read', error);
    if (explain) yield* put(messageAction.showMessage(explain(error), { isAnswer }));
    return false;
  }
}

/** Side by side. */
export const readAll = (kinds: Kind[], explain?: Explain) =>
  all(kinds.map((kind) => call(read, kind, explain)));

/** Without these there is nothing to show. */
function* readAccount() {
  const isKnown = yield* readAll(['paymentStatus', 'balanceDetail'], appMessages.failedToFetchPaymentInfo);
  yield* put(paymentsAction.setIsReady(isKnown.every(Boolean)));
}

const besides: Kind[] = [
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

/** Everything that the payments home shows. It ends when all is answered but for what others have to say. */
export function* load() {
  yield* put(paymentsAction.startLoading());
  yield* inBackground(read, 'companyMemos');
  yield* inBackground(read, 'flexPay');
  yield* all([call(readAccount), call(readAll, besides, appMessages.failedToFetchPaymentInfo)]);
}

/** The data load once after the start, whoever needs them first. */
export function* loadOnce() {
  const { isReady } = yield* select(getPayments);
  if (!isReady.hasStarted) yield* call(load);
}

let isReadingPage = false;

/** Adds the next page of the history, one at a time. */
export function* readNextPage() {
  const { data, hasNextPage } = (yield* select(getPayments)).paymentHistory;
  const last = data.at(-1)?.cursor;
  if (isReadingPage || !hasNextPage || !last) return;
  isReadingPage = true;
  try {
    const page = yield* call(getHistoryPage, last);
    const { paymentHistory } = yield* select(getPayments);
    const isNext = paymentHistory.data.at(-1)?.cursor === last; // the list may have been read anew
    if (isNext) yield* put(paymentsAction.saveNextPaymentHistory(page));
  } catch (error) {
    log('next page not read', error);
    yield* put(messageAction.showMessage(appMessages.failedToGetPaymentHistory(error)));
  } finally {
    isReadingPage = false;
  }
}
