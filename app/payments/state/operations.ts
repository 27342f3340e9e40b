import type { AppStore } from '@/store/hooks';
import { put, type Work } from '@/store/effects';
import { appMessages } from '@/vocabulary/appMessages';
import { paymentsAction } from './actions';
import * as creditReporting from './creditReporting';
import * as editing from './editing';
import { type Explain, type Kind, load, read, readNextPage } from './loading';
import { makePayment } from './submission';
import * as wizards from './wizards';

const reading = (kind: Kind) => (explain?: Explain) => read(kind, explain);

function* refreshPaymentHistory() {
  yield* put(paymentsAction.setIsRefreshingHistory(true));
  yield* read('paymentHistory', appMessages.failedToGetPaymentHistory, true);
  yield* put(paymentsAction.setIsRefreshingHistory(false));
}

function* refreshStatements() {
  yield* put(paymentsAction.setIsRefreshingStatements(true));
  yield* read('statements', appMessages.failedToFetchStatements, true);
  yield* put(paymentsAction.setIsRefreshingStatements(false));
}

const workers = {
  ...editing,
  ...creditReporting,
  ...wizards,
  makePayment,
  init: load,
  fetchBalanceDetail: reading('balanceDetail'),
  fetchPaymentMethods: reading('paymentMethods'),
  fetchPlaidItems: reading('plaidItems'),
  fetchAutoPays: reading('autopays'),
  fetchPmSettings: reading('pmSettings'),
  fetchCashPayConfig: reading('cashPayConfig'),
  fetchReportedLevelCreditTrans: reading('reportedLevelCreditTrans'),
  fetchLookBackTrans: reading('lookBackTrans'),
  fetchBestEggStatus: reading('flexPay'),
  refreshPaymentHistory,
  getNextPaymentHistory: readNextPage,
  refreshStatements,
};

/** A worker as screens call it. When the resident signs out meanwhile, nothing comes back. */
type Called<Worker> =
  Worker extends Work<infer Args, infer Result> ? (...args: Args) => Promise<Result | undefined> : never;
export type PaymentOperations = { [Name in keyof typeof workers]: Called<(typeof workers)[Name]> };

/** They show their failures themselves, and never fail for the caller. */
export const createOperations = (run: AppStore['run']) =>
  Object.fromEntries(
    Object.entries(workers).map(([name, worker]) => [
      name,
      (...args: never[]) => run(worker as Work<never[], unknown>, ...args),
    ]),
  ) as PaymentOperations;
