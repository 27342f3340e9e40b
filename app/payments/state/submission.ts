import { PaymentsError } from '@core/api';
import { payments } from '@core/api/payments';
import type { CreateOneTimePaymentRequestInput, OneTimePaymentResult, PaymentMethod } from '@core/api/types';
import { object } from '@core/utils/object';
import { errorMessage } from '@core/utils/messages';
import { call, inBackground, put, select } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { modalAction } from '@/store/modal/actions';
import { fraudToolkitErrors, plaidErrorKeys } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { getReauthItemByTolvaAccountId } from '../rules/reauth';
import { paymentsAction } from './actions';
import { isUncertain, markChanged, read, readAll } from './loading';
import { getPayments } from './selectors';

/**
 * What became of a payment, and where it leads:
 * - paid: to the receipt
 * - found: home, since an earlier one, whose reply got lost, was made
 * - refused, unanswered: nowhere. The resident was told
 * - fraud: back to the choice of a method
 * - insufficientFunds, loginRequired: to what the linked bank needs
 * - busy: nowhere. Another payment is under way
 */
export type PaymentOutcome =
  | { outcome: 'paid'; receipt: ReturnType<typeof toReceipt> }
  | {
      outcome: 'found' | 'refused' | 'unanswered' | 'fraud' | 'insufficientFunds' | 'loginRequired' | 'busy';
    };

/** The amounts are those that the service has taken, in cents. */
const toReceipt = ({ transId, transactionDate, unitAmount, feeAmount }: OneTimePaymentResult) => ({
  transId,
  transactionDate,
  unitAmount: unitAmount?.amount ?? 0,
  totalFee: feeAmount?.amount ?? 0,
});

function* refuse(text: string) {
  yield* put(messageAction.showMessage(text));
  return { outcome: 'refused' } as const;
}

const nameOf = (method: PaymentMethod) => {
  switch (method.__typename) {
    case 'BankAccount':
      return { network: method.bankName, lastFour: method.lastFour };
    case 'CreditCard':
    case 'DebitCard':
      return method;
    default:
      return { network: method.__typename };
  }
};

/** The service may have cancelled the autopays of this card as well. */
function* explainFraud({ message, extensions: { details } }: PaymentsError, method: PaymentMethod) {
  const isCancelled = object.isRecord(details) && details.activeAutopaysCancelled === true;
  const text = isCancelled ? appMessages.activeAutopaysCancelled(message) : message;
  yield* put(messageAction.showMessage(appMessages.fraudToolkitErrorReceived(text, nameOf(method))));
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
  if (!(error instanceof PaymentsError))
    return yield* refuse(appMessages.failedToMakePayment(errorMessage(error)));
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

/**
 * Learns from the history whether the payment before this one was made, when its reply got lost. Without an answer
 * nothing may be sent: nobody pays twice because of a bad connection.
 */
function* checkLastPayment() {
  const { openPayment, paymentHistory } = yield* select(getPayments);
  if (!openPayment && paymentHistory.isCurrent) return 'settled';
  if (!(yield* read('paymentHistory', appMessages.failedToFetchPaymentInfo))) return 'unknown';
  if (!openPayment) return 'settled';
  yield* put(paymentsAction.closePayment());
  const { data } = (yield* select(getPayments)).paymentHistory;
  const isMade = data.some(
    ({ node }) =>
      node.totalAmount?.amount === openPayment.total && !openPayment.known.includes(String(node.transId)),
  );
  return isMade ? 'made' : 'settled';
}

function* submit(input: CreateOneTimePaymentRequestInput, method: PaymentMethod) {
  const last = yield* call(checkLastPayment);
  if (last === 'made') {
    yield* inBackground(readAll, ['paymentStatus', 'balanceDetail']);
    return { outcome: 'found' } as const;
  }
  if (last === 'unknown') return { outcome: 'unanswered' } as const;
  yield* put(paymentsAction.openPayment(input.post.totalAmount.amount));
  try {
    const result = yield* call(payments.createOneTimePayment, input);
    yield* put(paymentsAction.closePayment());
    markChanged('paymentStatus');
    yield* put(paymentsAction.savePaymentStatus({ state: 'PROCESSING' }));
    yield* inBackground(readAll, ['paymentStatus', 'balanceDetail', 'paymentHistory']);
    yield* put(
      modalAction.showModal({ main: 'Success!', sub: 'A receipt has been sent to your email address' }),
    );
    return { outcome: 'paid', receipt: toReceipt(result) } as const;
  } catch (error) {
    if (isUncertain(error)) {
      yield* refuse(appMessages.failedToMakePayment(errorMessage(error)));
      return { outcome: 'unanswered' } as const;
    }
    yield* put(paymentsAction.closePayment());
    return yield* explainFailure(error, method);
  }
}

let isBusy = false;

/** Makes a one-time payment, and no second one at the same time. It is never sent again by itself. */
export function* makePayment(input: CreateOneTimePaymentRequestInput, method: PaymentMethod) {
  if (isBusy) return { outcome: 'busy' } satisfies PaymentOutcome;
  isBusy = true;
  try {
    const outcome: PaymentOutcome = yield* call(submit, input, method);
    return outcome;
  } finally {
    isBusy = false;
  }
}
