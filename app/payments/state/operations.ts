import type { AppStore } from '@/store/hooks';
import { put, type Work } from '@/store/effects';
import { appMessages } from '@/vocabulary/appMessages';
import { type Kind, paymentsAction } from './actions';
import * as autopays from './autopays';
import * as creditReporting from './creditReporting';
import * as methods from './methods';
import { makePayment, voidPayment } from './payment';
import { type Explain, load, read, readNextPage } from './reading';
import * as wizards from './wizards';

const reading = (kind: Kind) => (explain?: Explain) => read(kind, explain);

const workers = {
  ...autopays,
  ...creditReporting,
  ...methods,
  ...wizards,
  makePayment,
  voidPayment,
  init: load,
  fetchBalanceDetail: reading('balanceDetail'),
  fetchPaymentMethods: reading('paymentMethods'),
  fetchPlaidItems: reading('plaidItems'),
  fetchAutoPays: reading('autopays'),
  fetchPmSettings: reading('pmSettings'),
  fetchCashPayConfig: reading('cashPayConfig'),
  fetchReportedLevelCreditTrans: reading('reportedLevelCreditTrans'),
  fetchLookBackTrans: reading('lookBackTrans'),
  *joinFlexibleRent() {
    yield* put(paymentsAction.joinFlexibleRent());
  },
  refreshPaymentHistory: () => read('paymentHistory', appMessages.failedToGetPaymentHistory, true),
  getNextPaymentHistory: readNextPage,
  refreshStatements: () => read('statements', appMessages.failedToFetchStatements, true),
};

/** A worker as screens call it. It resolves to undefined when the resident signs out meanwhile. */
type Called<Worker> =
  Worker extends Work<infer Args, infer Result> ? (...args: Args) => Promise<Result | undefined> : never;
export type PaymentOperations = { [Name in keyof typeof workers]: Called<(typeof workers)[Name]> };

/** They never reject: workers show their failures themselves. */
export const createOperations = (run: AppStore['run']) =>
  Object.fromEntries(
    Object.entries(workers).map(([name, worker]) => [
      name,
      (...args: never[]) => run(worker as Work<never[], unknown>, ...args),
    ]),
  ) as PaymentOperations;
