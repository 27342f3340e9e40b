import { isUncertain, PaymentsError } from '@core/api';
import { all, call, inBackground, put, type Routine, select } from '@/store/effects';
import { messageBar } from '@/store/message/messageBar';
import { paymentStatuses } from '@/vocabulary/appConstants';
import { getIsProcessing } from '../rules/history';
import { type Deed, paymentsAction } from './actions';
import { type Explain, type Kind, read } from './loading';
import type { PaymentsState } from './reducer';
import { getPayments } from './selectors';

// What costs money is done once, however often it is pressed and whatever becomes of the reply. Before anything is sent,
// the app looks what there is and makes a note of it, which outlives a restart and goes with a clear answer. A note that
// still stands at the next press means that nobody knows: then whatever has come in addition was made by the last one.

type Trace = {
  kind: Kind;
  find: (payments: PaymentsState) => string[];
  /** What may tell of it earlier. It is asked, and has to answer, only when there is a doubt. */
  early?: { kind: Kind; isUnderWay: (payments: PaymentsState) => boolean };
};

/** Where a deed can be seen afterwards. */
const traces: Record<Deed, Trace> = {
  payment: {
    kind: 'paymentHistory',
    // An autopay that has run since then isn't what the resident pressed for.
    find: ({ paymentHistory: { data } }) =>
      data.flatMap(({ node }) => (node.isAutopay ? [] : String(node.transId))),
    early: {
      kind: 'paymentStatus',
      isUnderWay: ({ paymentStatus, paymentHistory }) =>
        paymentStatus.state === paymentStatuses.PROCESSING && !paymentHistory.data.some(getIsProcessing),
    },
  },
  autopay: {
    kind: 'autopays',
    find: ({ autopays: { data } }) => [
      ...(data.fixedAutopays ?? []).map(({ id }) => `Fixed ${id}`),
      ...(data.variableAutopays ?? []).map(({ id }) => `Variable ${id}`),
    ],
  },
  lookBack: {
    kind: 'creditReportingConfig',
    find: ({ creditReportingConfig }) => [creditReportingConfig.purchaseDetails?.purchaseDate ?? []].flat(),
  },
};

export type Sent<Result> =
  | { state: 'done'; result: Result }
  /**
   * By the last press, as it turns out: `found` wasn't there before it, or nothing is found yet and it is under way.
   * Nothing was sent now.
   */
  | { state: 'made'; found: string[] }
  | { state: 'failed'; error: unknown }
  /** The resident was told that nothing could be sent. */
  | { state: 'stopped' }
  /** The same is under way. */
  | { state: 'busy' };

/** Tells whether all is known. */
function* look({ kind, early }: Trace, isInDoubt: boolean, explain?: Explain) {
  const kinds = isInDoubt && early ? [kind, early.kind] : [kind];
  const isKnown = yield* all(kinds.map((one) => call(read, one, explain, true)));
  return isKnown.every(Boolean);
}

/** A refusal has a name. An error without one says no more than that something broke, perhaps after the deed was done. */
const isUnclear = (error: unknown) =>
  error instanceof PaymentsError ? !error.extensions.langKey : isUncertain(error);

function* send<Result>(deed: Deed, ask: Routine<Result>, explain: Explain) {
  const trace = traces[deed];
  const before = (yield* select(getPayments)).unanswered[deed];
  if (!(yield* look(trace, !!before, explain))) return { state: 'stopped' } as const;
  const payments = yield* select(getPayments);
  const now = trace.find(payments);
  if (before) {
    const found = now.filter((id) => !before.includes(id));
    if (found.length > 0 || trace.early?.isUnderWay(payments)) {
      yield* put(paymentsAction.settle(deed));
      return { state: 'made', found } as const;
    }
  }
  yield* put(paymentsAction.noteUnanswered(deed, now));
  try {
    const result = yield* call(ask);
    yield* put(paymentsAction.settle(deed));
    return { state: 'done', result } as const;
  } catch (error) {
    if (isUnclear(error)) yield* inBackground(look, trace, true);
    else yield* put(paymentsAction.settle(deed));
    return { state: 'failed', error } as const;
  }
}

const running = new Set<Deed>();

export function* sendOnce<Result>(deed: Deed, ask: Routine<Result>, explain: Explain) {
  if (running.has(deed)) return { state: 'busy' } satisfies Sent<Result>;
  running.add(deed);
  messageBar.hideMessage(); // it may tell of the last press
  try {
    const sent: Sent<Result> = yield* call(send<Result>, deed, ask, explain);
    return sent;
  } finally {
    running.delete(deed);
  }
}
