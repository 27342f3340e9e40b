import { ApiError, isUncertain, PaymentsError } from '@core/api';
import { payments } from '@core/api/payments';
import type { CreateOneTimePaymentRequestInput, OneTimePaymentResult, PaymentMethod } from '@core/api/types';
import { object } from '@core/utils/object';
import { errorMessage } from '@core/utils/messages';
import { call, inBackground, put, select } from '@/store/effects';
import { modalAction } from '@/store/modal/actions';
import { fraudToolkitErrors, paymentStatuses, plaidErrorKeys } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { getMethodTitle } from '../rules/methods';
import { displayMoney } from '../rules/money';
import { getReauthItemByTolvaAccountId } from '../rules/reauth';
import { paymentsAction } from './actions';
import { answer } from './answer';
import { markChanged, read, readAll } from './loading';
import { getPayments } from './selectors';
import { sendOnce } from './sendOnce';

// What becomes of a payment, and where it leads:
// - paid: to the receipt
// - found: home. An earlier one, whose reply got lost, was made after all
// - refused: nowhere. The resident was told, and may try again
// - unanswered: the same, but nobody said why
// - fraud: back to the choice of a method
// - insufficientFunds, loginRequired: to what the linked bank needs
// - busy: home. Another payment, of a wizard that was left, is still under way

/** The amounts are those that the service has taken, in cents. */
const toReceipt = ({ transId, transactionDate, unitAmount, feeAmount }: OneTimePaymentResult) => ({
  transId,
  transactionDate,
  unitAmount: unitAmount?.amount ?? 0,
  totalFee: feeAmount?.amount ?? 0,
});

function* refuse(text: string) {
  yield* answer(text);
  return { outcome: 'refused' } as const;
}

const explain = (error: unknown) => appMessages.failedToMakePayment(errorMessage(error));

/** "VISA #4242" */
const nameOf = (method: PaymentMethod) =>
  getMethodTitle(
    'lastFour' in method && method.lastFour ? { ...method, lastFour: `#${method.lastFour}` } : method,
  );

/** The service may have cancelled the autopays of this card as well. */
function* explainFraud({ message, extensions: { details } }: PaymentsError, method: PaymentMethod) {
  const isCancelled = object.isRecord(details) && details.activeAutopaysCancelled === true;
  const text = isCancelled ? appMessages.activeAutopaysCancelled(message) : message;
  yield* answer(appMessages.fraudToolkitErrorReceived(text, nameOf(method)));
  if (isCancelled) yield* inBackground(readAll, ['autopays'], appMessages.failedToInitiateAutopaySetup);
  yield* inBackground(readAll, ['paymentMethods'], appMessages.failedToFetchPaymentInfo);
  return { outcome: 'fraud' } as const;
}

/** The way to a new login begins at a link that says that it needs one. */
function* findLogin(error: PaymentsError, method: PaymentMethod) {
  yield* read('plaidItems', appMessages.failedToFetchPaymentInfo);
  const item = getReauthItemByTolvaAccountId(yield* select(getPayments), method.id);
  return item
    ? ({ outcome: 'loginRequired' } as const)
    : yield* refuse(appMessages.failedToMakePayment(error.message));
}

function* explainFailure(error: unknown, method: PaymentMethod) {
  if (!(error instanceof PaymentsError)) {
    yield* answer(explain(error));
    return { outcome: isUncertain(error) ? 'unanswered' : 'refused' } as const;
  }
  const { langKey = '' } = error.extensions;
  if (fraudToolkitErrors.includes(langKey)) return yield* explainFraud(error, method);
  switch (langKey) {
    case plaidErrorKeys.PLAID_SERVICE_API_ERROR:
      return yield* refuse(appMessages.failedToFetchAccountBalance);
    case plaidErrorKeys.PLAID_INSUFFICIENT_FUNDS:
      return { outcome: 'insufficientFunds' } as const;
    case plaidErrorKeys.PLAID_LOGIN_REQUIRED:
      return yield* findLogin(error, method);
    default:
      return yield* refuse(appMessages.failedToMakePayment(error.message));
  }
}

/** The home must not offer what has just been paid. */
function* showPaid(result: OneTimePaymentResult) {
  markChanged('paymentStatus');
  yield* put(paymentsAction.savePaymentStatus({ state: paymentStatuses.PROCESSING }));
  yield* inBackground(readAll, ['paymentStatus', 'balanceDetail', 'paymentHistory']);
  const text = { main: 'Success!', sub: 'A receipt has been sent to your email address' };
  yield* put(modalAction.showModal(text));
  return { outcome: 'paid', receipt: toReceipt(result) } as const;
}

/** Names what was found: the resident may have paid something else since then, at another place. */
function* explainFound(found: string[]) {
  const { paymentHistory } = yield* select(getPayments);
  const payment = paymentHistory.data.find(({ node }) => found.includes(String(node.transId)));
  const text = payment
    ? appMessages.foundPayment(displayMoney(payment.node.totalAmount))
    : appMessages.paymentUnderWay;
  yield* answer(text, 'warning');
}

function* send(input: CreateOneTimePaymentRequestInput) {
  const result = yield* call(payments.createOneTimePayment, input);
  // Nobody would know what such a receipt stands for.
  if (Object.values(result).every((field) => field === undefined))
    throw new ApiError('The answer was empty.');
  return result;
}

/** Makes a one-time payment. It is never sent again by itself. */
export function* makePayment(input: CreateOneTimePaymentRequestInput, method: PaymentMethod) {
  const sent = yield* sendOnce('payment', () => send(input), explain);
  switch (sent.state) {
    case 'done':
      return yield* showPaid(sent.result);
    case 'made':
      yield* inBackground(readAll, ['paymentStatus', 'balanceDetail']);
      yield* explainFound(sent.found);
      return { outcome: 'found' } as const;
    case 'failed':
      return yield* explainFailure(sent.error, method);
    case 'stopped':
      return { outcome: 'unanswered' } as const;
    case 'busy':
      yield* answer(appMessages.paymentUnderWay, 'warning');
      return { outcome: 'busy' } as const;
  }
}
