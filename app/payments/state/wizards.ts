import { isUncertain } from '@core/api';
import { payments } from '@core/api/payments';
import type {
  CreateFixedAutopayInput,
  CreateVariableAutopayInput,
  FeeSet,
  InitiatePayPalPaymentInput,
  PaymentField,
  PayPalMethod,
} from '@core/api/types';
import { all, call, inBackground, put, type Routine, select } from '@/store/effects';
import { modalAction } from '@/store/modal/actions';
import { autoFlows } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { getNewAutopayKind } from '../rules/autopays';
import { constructPaymentFieldsFee, getUnitAmount } from '../rules/money';
import { answer } from './answer';
import { type Explain, type Kind, load, read, readAll } from './loading';
import { getPayments } from './selectors';
import { sendOnce } from './sendOnce';

// What the ways to a payment and to an autopay ask of the service. What can't be had is absent, and the resident was told.

function* attempt<Answer>(ask: Routine<Answer>, explain: Explain) {
  try {
    return yield* call(ask);
  } catch (error) {
    yield* answer(explain(error));
    return undefined;
  }
}

/** Nothing costs nothing, without being asked. */
const feesOf = (
  fields: readonly PaymentField[],
  ask: (fields: ReturnType<typeof constructPaymentFieldsFee>) => Promise<FeeSet>,
): Routine<FeeSet> =>
  function* () {
    return getUnitAmount(fields) === 0 ? {} : yield* call(ask, constructPaymentFieldsFee(fields));
  };

const getAllowedMethods = () => call(payments.getPaymentMethods, true);

/** What a one-time payment begins with. The balance is read anew beside it. */
export function* fetchInitOTP(fields: readonly PaymentField[]) {
  const explain = appMessages.failedToInitOTP;
  const { balance, ...found } = yield* all({
    balance: call(read, 'balanceDetail' as const, explain),
    allowedMethods: call(() => attempt(getAllowedMethods, explain)),
    paymentOptions: call(() => attempt(() => call(payments.getPaymentOptions, true), explain)),
    fees: call(() => attempt(feesOf(fields, payments.getFees), explain)),
  });
  return found;
}

/** Whether an autopay is possible, and on which days. The first load may not have brought it. Tells whether it is known. */
function* completeRules(explain: Explain) {
  const { autoFlow, config } = (yield* select(getPayments)).autopays;
  if (autoFlow && (config.variableSettings ?? config.fixedSettings)) return true;
  const kinds: Kind[] = ['autopays', 'autopayFlow', 'autopayConfig', 'paymentOptions'];
  return (yield* readAll(kinds, explain)).every(Boolean);
}

/** The same for an autopay, which costs another fee when it is of a fixed amount. Without its rules there is nothing. */
export function* fetchInitialAP(fields: readonly PaymentField[]) {
  const explain = appMessages.failedToInitiateAutopaySetup;
  if (!(yield* completeRules(explain))) return undefined;
  if (getNewAutopayKind((yield* select(getPayments)).autopays) === autoFlows.NO_AUTOPAY) return {};
  const { balance, ...found } = yield* all({
    balance: call(read, 'balanceDetail' as const),
    allowedMethods: call(() => attempt(getAllowedMethods, explain)),
    variableFees: call(() => attempt(() => call(payments.getVariableAutopayFees), explain)),
    fixedFees: call(() => attempt(feesOf(fields, payments.getFixedAutopayFees), explain)),
  });
  return found;
}

/**
 * Makes an autopay. It is never sent again by itself.
 * - scheduled: it is there
 * - found: an earlier one, whose reply got lost, was made after all
 * - busy: an earlier one is still being made
 * - refused: the resident was told, and may try again
 * - unanswered: the same, but nobody said why
 */
function* schedule(ask: Routine<unknown>) {
  const explain = appMessages.failedToScheduleAutopay;
  const sent = yield* sendOnce('autopay', ask, explain);
  switch (sent.state) {
    case 'done':
      yield* inBackground(load);
      yield* put(modalAction.showModal({ main: 'Success!', sub: '' }));
      return { outcome: 'scheduled' } as const;
    case 'made':
      yield* inBackground(load);
      yield* answer(appMessages.foundAutopay, 'warning');
      return { outcome: 'found' } as const;
    case 'busy':
      yield* answer(appMessages.autopayUnderWay, 'warning');
      return { outcome: 'busy' } as const;
    case 'failed':
      yield* answer(explain(sent.error));
      if (!isUncertain(sent.error)) return { outcome: 'refused' } as const;
  }
  return { outcome: 'unanswered' } as const;
}

export const scheduleFAP = (input: CreateFixedAutopayInput) =>
  schedule(() => call(payments.createFixedAutopay, input));
export const scheduleVAP = (input: CreateVariableAutopayInput) =>
  schedule(() => call(payments.createVariableAutopay, input));

/** Gives the page on which the resident approves the payment. */
export const initiatePayPal = (input: InitiatePayPalPaymentInput) =>
  attempt(
    () => call(payments.initiatePayPalPayment, input),
    () => appMessages.failedToCreatePayPalOrder,
  );

/** Gives what an approved order is paid with. */
export const fetchPayPalMethod = (orderId: string) =>
  attempt(function* () {
    const detail = yield* call(payments.getPayPalPaymentMethod, { orderId });
    const method: PayPalMethod = {
      __typename: 'PayPal',
      id: detail.paymentMethodId ?? '',
      email: detail.payPalEmail,
    };
    return method;
  }, appMessages.failedToFetchPayPalPaymentMethod);

const isRead = (digits: string | undefined): digits is string => !!digits && digits !== '0';

/** Gives the two numbers on the picture of a check, when both could be read. */
export function* captureCheck(checkImage: string) {
  const explain = appMessages.failedToCaptureCheck;
  const check = yield* attempt(() => call(payments.captureCheck, checkImage), explain);
  if (!check) return undefined;
  const { routingNumber, accountNumber } = check;
  if (isRead(routingNumber) && isRead(accountNumber)) return { routingNumber, accountNumber };
  yield* answer(explain('Please Retake Photo.'));
  return undefined;
}
