import { payments } from '@core/api/payments';
import type {
  AutopayCreated,
  AutopayType,
  CreateFixedAutopayInput,
  CreateVariableAutopayInput,
  FixedAutopay,
  Id,
} from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { edit } from '@/store/edits/edit';
import { all, call, inBackground, put, type Routine, select } from '@/store/effects';
import { answer, tellOutcome } from '@/store/message/answer';
import { modalAction } from '@/store/modal/actions';
import type { Snapshot } from '@/store/unanswered/actions';
import { follow, sendOnce } from '@/store/unanswered/sendOnce';
import { autopayTypes } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { getMethodTitle } from '../rules/methods';
import { type NewAutopay, paymentsAction } from './actions';
import { load, read, sources } from './reading';
import { getKnownAutopays } from './known';
import { getPayments } from './selectors';

const isSkipped = (autopay: FixedAutopay | undefined) => !!autopay?.skipped;

const autopayEdits = {
  skip: {
    change: paymentsAction.skipAutopay,
    ask: payments.skipAutopay,
    isDone: isSkipped,
    explain: appMessages.failedToSkipAutopay,
  },
  cancelSkip: {
    change: paymentsAction.cancelSkipAutopay,
    ask: payments.cancelSkipAutopay,
    isDone: (autopay?: FixedAutopay) => !!autopay && !isSkipped(autopay),
    explain: appMessages.failedToCancelSkipAutopay,
  },
  cancel: {
    change: paymentsAction.cancelAutopay,
    ask: payments.cancelAutopay,
    isDone: (autopay?: FixedAutopay) => !autopay,
    explain: appMessages.failedToCancelAutopay,
  },
};
type EditName = keyof typeof autopayEdits;

function* editAutopay(name: EditName, id: Id, type: AutopayType) {
  const { change, ask, isDone, explain } = autopayEdits[name];
  return yield* edit(change(id, type), {
    thing: `${type} autopay ${id}`,
    ask: () => call(ask, { id: Number(id), type }),
    *verify() {
      const { fixedAutopays = [], variableAutopays = [] } = yield* call(sources.autopays.read);
      yield* read('nextAutoPay');
      const list = type === autopayTypes.FIXED ? fixedAutopays : variableAutopays;
      return isDone(list.find((autopay) => sameId(autopay.id, id)));
    },
    explain,
  });
}

const editOne = (name: EditName) =>
  function* (autopayId: Id, autopayType: AutopayType) {
    const isDone = yield* editAutopay(name, autopayId, autopayType);
    if (isDone) yield* read('nextAutoPay', appMessages.failedToFetchNextAutopay);
  };
export const skipAutopay = editOne('skip');
export const cancelSkipAutopay = editOne('cancelSkip');
export const cancelAutopay = editOne('cancel');

export type AutopayChoice = { autoPayId: Id; autopayType: AutopayType; action: 'cancel' | 'skip' };

/** Edits several autopays in parallel. A refusal reverts only its own edit. */
export function* cancelOrSkipAutopay(choices: readonly AutopayChoice[]) {
  yield* all(
    choices.map(({ autoPayId, autopayType, action }) => call(editAutopay, action, autoPayId, autopayType)),
  );
  yield* read('nextAutoPay', appMessages.failedToFetchNextAutopay);
}

/** Two variable autopays would pay the same balance twice. */
function* refuseSecondVariable() {
  const { data } = (yield* select(getPayments)).autopays;
  if (data?.variableAutopays?.length) throw new Error(appMessages.hasVariableAutopay);
}

/** The new autopay, as shown until the list is read again. */
function* describe(
  { autopayId = '' }: AutopayCreated,
  input: CreateFixedAutopayInput | CreateVariableAutopayInput,
) {
  const { data: methods = [] } = (yield* select(getPayments)).paymentMethods;
  const method = methods.find(({ id }) => sameId(id, input.paymentMethodId));
  const { schedule, ...autopay } = input;
  const firstDay = schedule.startDate.slice(0, 10);
  return {
    ...autopay,
    id: autopayId,
    paymentMethod: method && getMethodTitle(method),
    frequency: schedule.frequency,
    debitDay: Number(firstDay.slice(8)),
    nextDebitDate: firstDay,
    endDate: schedule.endDate?.slice(0, 10),
    skipped: false,
  };
}

function* readAutopays() {
  yield* call(sources.autopays.read);
  return getKnownAutopays(yield* select(getPayments)) ?? [];
}

/** Finds out what became of an autopay that got no answer, also after a restart. */
export const followAutopay = () =>
  follow('autopay', readAutopays, function* (found) {
    yield* inBackground(load);
    yield* tellOutcome(found.length > 0 ? appMessages.foundAutopay : appMessages.autopayNotScheduled);
  });

/**
 * Schedules an autopay, once. Outcomes:
 * - scheduled
 * - found: the service has an autopay whose answer got lost, or another one that was added since the form was opened
 * - busy: another one is still being sent
 * - failed: with a message
 */
function* schedule(make: Routine<NewAutopay>, opened: Snapshot | undefined) {
  const sent = yield* sendOnce('autopay', {
    read: readAutopays,
    known: getKnownAutopays(yield* select(getPayments)),
    opened,
    *send() {
      yield* put(paymentsAction.addAutopay(yield* call(make)));
    },
    money: { waiting: appMessages.findingOutAutopay, follow: followAutopay },
  });
  switch (sent.state) {
    case 'done':
      yield* inBackground(load);
      yield* put(modalAction.showModal({ main: 'Success!', sub: '' }));
      return { outcome: 'scheduled' } as const;
    case 'found':
      yield* inBackground(load);
      yield* tellOutcome(sent.isOther ? appMessages.foundOtherAutopay : appMessages.foundAutopay);
      return { outcome: 'found' } as const;
    case 'busy':
      yield* answer(appMessages.autopayUnderWay, 'warning');
      return { outcome: 'busy' } as const;
    case 'failed':
      yield* answer(appMessages.failedToScheduleAutopay(sent.error));
      return { outcome: 'failed' } as const;
  }
}

export const scheduleFAP = (input: CreateFixedAutopayInput, opened?: Snapshot) =>
  schedule(function* () {
    const created = yield* call(payments.createFixedAutopay, input);
    return { type: 'Fixed', autopay: yield* describe(created, input) };
  }, opened);

export const scheduleVAP = (input: CreateVariableAutopayInput, opened?: Snapshot) =>
  schedule(function* () {
    yield* refuseSecondVariable();
    const created = yield* call(payments.createVariableAutopay, input);
    return { type: 'Variable', autopay: yield* describe(created, input) };
  }, opened);
