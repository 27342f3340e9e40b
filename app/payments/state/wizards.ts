import { payments } from '@core/api/payments';
import type { FeeSet, InitiatePayPalPaymentInput, PaymentField, PayPalMethod } from '@core/api/types';
import { all, call, type Routine, select } from '@/store/effects';
import { answer } from '@/store/message/answer';
import { autoFlows } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { getNewAutopayKind } from '../rules/autopays';
import { constructPaymentFieldsFee, getUnitAmount } from '../rules/money';
import type { Kind } from './actions';
import { type Explain, read, readAll, sources } from './reading';
import { getPayments } from './selectors';

// The requests of the wizards. What can't be fetched is undefined.

function* attempt<Answer>(ask: Routine<Answer>, explain?: Explain) {
  try {
    return yield* call(ask);
  } catch (error) {
    if (explain) yield* answer(explain(error));
    return undefined;
  }
}

/** Without an amount there are no fees to fetch. */
const feesOf = (
  fields: readonly PaymentField[],
  ask: (fields: ReturnType<typeof constructPaymentFieldsFee>) => Promise<FeeSet>,
): Routine<FeeSet> =>
  function* () {
    return getUnitAmount(fields) === 0 ? {} : yield* call(ask, constructPaymentFieldsFee(fields));
  };

const getAllowedMethods = () => call(payments.getPaymentMethods, true);

/** Reads what the first load has missed. Tells whether everything is there. */
function* readMissing(kinds: Kind[], explain?: Explain) {
  const held = yield* select(getPayments);
  const missing = kinds.filter((kind) => sources[kind].get(held) === undefined);
  return (yield* readAll(missing, explain)).every(Boolean);
}

/**
 * Fetches what a one-time payment needs, and refreshes the balance and the status. Without `explain` the wizard opens
 * even if something is missing: the page that needs it asks again.
 */
export function* fetchInitOTP(fields: readonly PaymentField[], explain?: Explain) {
  const { account, ...found } = yield* all({
    account: call(readAll, ['balanceDetail', 'paymentStatus'] as const),
    allowedMethods: call(() => attempt(getAllowedMethods, explain)),
    paymentOptions: call(() => attempt(() => call(payments.getPaymentOptions, true), explain)),
    fees: call(() => attempt(feesOf(fields, payments.getFees), explain)),
  });
  return found;
}

/** These decide whether an autopay is possible, and of which kind. */
const autopayRules: Kind[] = ['autopays', 'autopayFlow', 'autopayConfig', 'paymentOptions'];

/** Fetches what an autopay needs. Undefined if the rules for autopays can't be fetched. */
export function* fetchInitialAP(fields: readonly PaymentField[], explain?: Explain) {
  if (!(yield* readMissing(autopayRules, explain))) return undefined;
  if (getNewAutopayKind((yield* select(getPayments)).autopays) === autoFlows.NO_AUTOPAY) return {};
  const { balance, ...found } = yield* all({
    balance: call(read, 'balanceDetail' as const),
    allowedMethods: call(() => attempt(getAllowedMethods, explain)),
    variableFees: call(() => attempt(() => call(payments.getVariableAutopayFees), explain)),
    fixedFees: call(() => attempt(feesOf(fields, payments.getFixedAutopayFees), explain)),
  });
  return found;
}

/** Returns the address of the page on which the resident approves the payment. */
export const initiatePayPal = (input: InitiatePayPalPaymentInput) =>
  attempt(
    () => call(payments.initiatePayPalPayment, input),
    () => appMessages.failedToCreatePayPalOrder,
  );

/** Returns the payment method of an approved order. */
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

/** Returns the two numbers on the photo of a check, if both are readable. */
export function* captureCheck(checkImage: string) {
  const explain = appMessages.failedToCaptureCheck;
  const check = yield* attempt(() => call(payments.captureCheck, checkImage), explain);
  if (!check) return undefined;
  const { routingNumber, accountNumber } = check;
  if (isRead(routingNumber) && isRead(accountNumber)) return { routingNumber, accountNumber };
  yield* answer(explain('Please Retake Photo.'));
  return undefined;
}
