import { ApiError, PaymentsError } from '@core/api';
import { payments } from '@core/api/payments';
import type {
  CreateOneTimePaymentRequestInput,
  Id,
  OneTimePaymentResult,
  PaymentField,
  PaymentMethod,
} from '@core/api/types';
import { errorMessage } from '@core/utils/messages';
import { object } from '@core/utils/object';
import { sameId } from '@core/utils/sameId';
import { authSelector } from '@/store/authorization/selectors';
import { edit } from '@/store/edits/edit';
import { all, call, inBackground, put, select } from '@/store/effects';
import { answer, tellOutcome } from '@/store/message/answer';
import { modalAction } from '@/store/modal/actions';
import type { Snapshot } from '@/store/unanswered/actions';
import type { ServerItem } from '@/store/unanswered/arrived';
import { follow, sendOnce } from '@/store/unanswered/sendOnce';
import { fraudToolkitErrors, paymentStatuses, plaidErrorKeys } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { getAllPaymentFields } from '../rules/balance';
import { formatDateMMDDYYYY, formatMoment } from '../rules/dates';
import { getHasFailed } from '../rules/history';
import { getMethodTitle } from '../rules/methods';
import { displayMoney } from '../rules/money';
import { getReauthItemByTolvaAccountId } from '../rules/reauth';
import { type HistoryPage, paymentsAction } from './actions';
import { read, readAll, sources } from './reading';
import { getKnownPayments } from './known';
import { getPayments } from './selectors';

// The outcomes of a payment, and where the wizard goes:
// - paid: to the receipt
// - found: to the payments home. The service has a payment whose answer got lost, or a new one from another device
// - failed: the wizard stays, with a message
// - fraud: back to the methods
// - insufficientFunds, loginRequired: to the dialogs for these cases
// - busy: to the payments home. A payment from another wizard is still being sent

/** The amounts are those that the service has charged, in cents. */
const toReceipt = ({ transId, transactionDate, unitAmount, feeAmount }: OneTimePaymentResult) => ({
  transId,
  transactionDate,
  unitAmount: unitAmount?.amount ?? 0,
  totalFee: feeAmount?.amount ?? 0,
});

function* fail(text: string) {
  yield* answer(text);
  return { outcome: 'failed' } as const;
}

/** "VISA #4242" */
const nameOf = (method: PaymentMethod) =>
  getMethodTitle(
    'lastFour' in method && method.lastFour ? { ...method, lastFour: `#${method.lastFour}` } : method,
  );

/** The service may also have cancelled the autopays of this card. */
function* explainFraud({ message, extensions: { details } }: PaymentsError, method: PaymentMethod) {
  const isCancelled = object.isRecord(details) && details.activeAutopaysCancelled === true;
  const text = isCancelled ? appMessages.activeAutopaysCancelled(message) : message;
  yield* answer(appMessages.fraudToolkitErrorReceived(text, nameOf(method)));
  if (isCancelled) yield* inBackground(read, 'autopays', appMessages.failedToInitiateAutopaySetup);
  yield* inBackground(read, 'paymentMethods', appMessages.failedToFetchPaymentInfo);
  return { outcome: 'fraud' } as const;
}

/** The login dialog can only open if the service has marked the bank link as expired. */
function* findLogin(error: PaymentsError, method: PaymentMethod) {
  yield* read('plaidItems', appMessages.failedToFetchPaymentInfo);
  const item = getReauthItemByTolvaAccountId(yield* select(getPayments), method.id);
  return item
    ? ({ outcome: 'loginRequired' } as const)
    : yield* fail(appMessages.failedToMakePayment(error.message));
}

function* explainFailure(error: unknown, method: PaymentMethod) {
  if (!(error instanceof PaymentsError))
    return yield* fail(appMessages.failedToMakePayment(errorMessage(error)));
  const { langKey = '' } = error.extensions;
  if (fraudToolkitErrors.includes(langKey)) return yield* explainFraud(error, method);
  switch (langKey) {
    case plaidErrorKeys.PLAID_SERVICE_API_ERROR:
      return yield* fail(appMessages.failedToFetchAccountBalance);
    case plaidErrorKeys.PLAID_INSUFFICIENT_FUNDS:
      return { outcome: 'insufficientFunds' } as const;
    case plaidErrorKeys.PLAID_LOGIN_REQUIRED:
      return yield* findLogin(error, method);
    default:
      return yield* fail(appMessages.failedToMakePayment(error.message));
  }
}

function* readPayments() {
  yield* all([call(sources.paymentStatus.read), call(sources.paymentHistory.read)]);
  return getKnownPayments(yield* select(getPayments)) ?? [];
}

/** The new payment, as shown until the history is read again. `charges` have the names of what was paid. */
const describe = (
  charges: readonly PaymentField[],
  { transId = '', transactionDate, unitAmount, feeAmount, totalAmount }: OneTimePaymentResult,
  { post }: CreateOneTimePaymentRequestInput,
  method: PaymentMethod,
) => ({
  transId,
  transactionDate: transactionDate ?? new Date().toISOString(),
  unitAmount: unitAmount ?? post.unitAmount,
  feeAmount: feeAmount ?? post.feeAmount,
  totalAmount: totalAmount ?? post.totalAmount,
  status: 'Processing',
  isAutopay: false,
  paymentType: post.paymentType,
  paymentMethodName: getMethodTitle(method),
  paymentFields: post.paymentFields.map((paid) => ({
    ...charges.find(({ key }) => key === paid.key),
    ...paid,
  })),
  isExpressPay: post.isExpressPay,
  notes: post.notes,
});

/** The message names the payment that was found, since it may be an earlier one than the one on the screen. */
function explainFound({ data = [] }: Partial<HistoryPage>, found: readonly ServerItem[], isOther = false) {
  const payments = data
    .map(({ node }) => node)
    .filter(({ transId }) => found.some(({ id }) => id === String(transId)));
  const payment = payments.find((one) => !getHasFailed(one));
  if (payment) {
    const { totalAmount, transactionDate, paymentMethodName = '' } = payment;
    const amount = displayMoney(totalAmount);
    return isOther
      ? appMessages.foundOtherPayment(amount, paymentMethodName, formatMoment(transactionDate))
      : appMessages.foundPayment(amount, formatDateMMDDYYYY(transactionDate));
  }
  const [failed] = payments;
  const isPending = found.some(({ id }) => !id);
  return failed && !isPending
    ? appMessages.foundFailedPayment(displayMoney(failed.totalAmount), failed.status)
    : appMessages.paymentUnderWay;
}

function* tellFound(found: readonly ServerItem[], isOther?: boolean) {
  yield* inBackground(readAll, ['paymentStatus', 'balanceDetail']);
  yield* tellOutcome(explainFound((yield* select(getPayments)).paymentHistory, found, isOther));
}

/** Finds out what became of a payment that got no answer, also after a restart. */
export const followPayment = () =>
  follow('payment', readPayments, function* (found) {
    if (found.length > 0) yield* tellFound(found);
    else yield* tellOutcome(appMessages.paymentNotArrived);
  });

/** Makes a payment, once. */
export function* makePayment(
  input: CreateOneTimePaymentRequestInput,
  method: PaymentMethod,
  opened?: Snapshot,
) {
  const sent = yield* sendOnce('payment', {
    read: readPayments,
    known: getKnownPayments(yield* select(getPayments)),
    opened,
    *send() {
      const result = yield* call(payments.createOneTimePayment, input);
      // An empty answer can't be shown as a receipt.
      if (Object.values(result).every((field) => field === undefined))
        throw new ApiError('No confirmation was received.');
      const charges = getAllPaymentFields((yield* select(getPayments)).balanceDetail);
      yield* put(paymentsAction.addPayment(describe(charges, result, input, method)));
      yield* put(paymentsAction.savePaymentStatus({ state: paymentStatuses.PROCESSING }));
      return result;
    },
    money: {
      amounts: [input.post.unitAmount.amount, input.post.totalAmount.amount],
      waiting: appMessages.findingOutPayment(displayMoney(input.post.totalAmount)),
      follow: followPayment,
    },
  });
  switch (sent.state) {
    case 'done': {
      yield* inBackground(readAll, ['paymentStatus', 'balanceDetail', 'paymentHistory']);
      const text = { main: 'Success!', sub: 'A receipt has been sent to your email address' };
      yield* put(modalAction.showModal(text));
      return { outcome: 'paid', receipt: toReceipt(sent.result) } as const;
    }
    case 'found':
      yield* call(tellFound, sent.found, sent.isOther);
      return { outcome: 'found' } as const;
    case 'failed':
      return yield* explainFailure(sent.error, method);
    case 'busy':
      yield* answer(appMessages.paymentUnderWay, 'warning');
      return { outcome: 'busy' } as const;
  }
}

/** Cancels a pending payment. */
export function* voidPayment(transId: Id) {
  const id = yield* select(authSelector.getUserId);
  const readBalance = () => readAll(['paymentStatus', 'balanceDetail']);
  const isDone = yield* edit(paymentsAction.voidPayment(transId), {
    thing: `payment ${transId}`,
    ask: () => call(payments.voidPayment, { id, post: { transId } }),
    *verify() {
      const { data } = yield* call(sources.paymentHistory.read);
      yield* readBalance();
      return data.some(
        ({ node }) => sameId(node.transId, transId) && node.status?.toLowerCase() === 'cancelled',
      );
    },
    explain: appMessages.failedToVoidPayment,
  });
  if (!isDone) yield* read('paymentHistory'); // it may have been paid out, or cancelled by another device
  yield* readBalance();
}
