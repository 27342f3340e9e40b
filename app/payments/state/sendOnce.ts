import { isUncertain } from '@core/api';
import { call, inBackground, put, type Routine, select } from '@/store/effects';
import { type Deed, paymentsAction } from './actions';
import { type Explain, type Kind, read } from './loading';
import type { PaymentsState } from './reducer';
import { getPayments } from './selectors';

// What costs money is done once, however often it is pressed and whatever becomes of the reply. Before anything is sent,
// the app looks what there is and makes a note of it, which outlives a restart and goes with a clear answer. A note that
// still stands at the next press means that nobody knows: then whatever has come in addition was made by the last one.

type Trace = { kind: Kind; find: (payments: PaymentsState) => string[] };

/** Where a deed can be seen afterwards. */
const traces: Record<Deed, Trace> = {
  payment: {
    kind: 'paymentHistory',
    // An autopay that has run since then isn't what the resident pressed for.
    find: ({ paymentHistory }) =>
      paymentHistory.data.flatMap(({ node }) => (node.isAutopay ? [] : String(node.transId))),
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
  /** By the last press, as it turns out. Nothing was sent now. */
  | { state: 'made' }
  | { state: 'failed'; error: unknown }
  /** The resident was told that nothing could be sent. */
  | { state: 'stopped' }
  /** The same is under way. */
  | { state: 'busy' };

function* send<Result>(deed: Deed, ask: Routine<Result>, explain: Explain) {
  const { kind, find } = traces[deed];
  const before = (yield* select(getPayments)).unanswered[deed];
  if (!(yield* read(kind, explain))) return { state: 'stopped' } as const;
  const now = find(yield* select(getPayments));
  if (before && now.some((id) => !before.includes(id))) {
    yield* put(paymentsAction.settle(deed));
    return { state: 'made' } as const;
  }
  yield* put(paymentsAction.noteUnanswered(deed, now));
  try {
    const result = yield* call(ask);
    yield* put(paymentsAction.settle(deed));
    return { state: 'done', result } as const;
  } catch (error) {
    if (isUncertain(error)) yield* inBackground(read, kind);
    else yield* put(paymentsAction.settle(deed));
    return { state: 'failed', error } as const;
  }
}

const running = new Set<Deed>();

export function* sendOnce<Result>(deed: Deed, ask: Routine<Result>, explain: Explain) {
  if (running.has(deed)) return { state: 'busy' } satisfies Sent<Result>;
  running.add(deed);
  try {
    const sent: Sent<Result> = yield* call(send<Result>, deed, ask, explain);
    return sent;
  } finally {
    running.delete(deed);
  }
}
