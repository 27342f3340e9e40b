import { isUncertain, PaymentsError } from '@core/api';
import { all, call, inBackground, put, type Routine, select } from '@/store/effects';
import { messageBar } from '@/store/message/messageBar';
import { paymentStatuses } from '@/vocabulary/appConstants';
import { getIsProcessing } from '../rules/history';
import { type Deed, paymentsAction } from './actions';
import { type Explain, type Kind, read, readAll } from './loading';
import type { PaymentsState } from './reducer';
import { getPayments } from './selectors';

// What costs money is done once, however often it is pressed and whatever becomes of the reply. Before anything is sent,
// the app looks what there is and makes a note of it, which outlives a restart and goes with a clear answer. A note that
// still stands at the next press means that nobody knows: then whatever has come in addition was made by the last one.

type Trace = {
  /** Nothing is sent before this is known. */
  kind: Kind;
  /** Tells more, when it can be had. Nobody waits for it unless there is a doubt. */
  hints?: Kind[];
  find: (payments: PaymentsState) => string[];
};

/** The status may know of a payment before the history does. */
const isBeingPaid = ({ paymentStatus, paymentHistory }: PaymentsState) =>
  paymentStatus.state === paymentStatuses.PROCESSING && !paymentHistory.data.some(getIsProcessing);

/** Where a deed can be seen afterwards. */
const traces: Record<Deed, Trace> = {
  payment: {
    kind: 'paymentHistory',
    hints: ['paymentStatus'],
    // An autopay that has run since then isn't what the resident pressed for.
    find: (payments) => [
      ...payments.paymentHistory.data.flatMap(({ node }) => (node.isAutopay ? [] : String(node.transId))),
      ...(isBeingPaid(payments) ? ['on its way'] : []),
    ],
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
  /** By the last press, as it turns out: `found` wasn't there before it. Nothing was sent now. */
  | { state: 'made'; found: string[] }
  | { state: 'failed'; error: unknown }
  /** The resident was told that nothing could be sent. */
  | { state: 'stopped' }
  /** The same is under way. */
  | { state: 'busy' };

function* look({ kind, hints = [] }: Trace, isInDoubt: boolean, explain?: Explain) {
  const [isKnown] = yield* all([call(read, kind, explain, true), call(readAll, isInDoubt ? hints : [])]);
  return isKnown;
}

/** A refusal has a name. An error without one says no more than that something broke, perhaps after the deed was done. */
const isUnclear = (error: unknown) =>
  error instanceof PaymentsError ? !error.extensions.langKey : isUncertain(error);

function* send<Result>(deed: Deed, ask: Routine<Result>, explain: Explain) {
  const trace = traces[deed];
  const before = (yield* select(getPayments)).unanswered[deed];
  if (!(yield* look(trace, !!before, explain))) return { state: 'stopped' } as const;
  const now = trace.find(yield* select(getPayments));
  const found = before ? now.filter((id) => !before.includes(id)) : [];
  if (found.length > 0) {
    yield* put(paymentsAction.settle(deed));
    return { state: 'made', found } as const;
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
