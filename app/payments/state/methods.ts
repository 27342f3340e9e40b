import { payments } from '@core/api/payments';
import type {
  BankAccount,
  BankAccountInput,
  PaymentCardInput,
  PaymentMethod,
  PlaidAccountFields,
  PlaidAccountUpdate,
} from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { authSelector } from '@/store/authorization/selectors';
import { edit } from '@/store/edits/edit';
import { call, inBackground, put, type Routine, select } from '@/store/effects';
import { retry } from '@/store/retry';
import type { Snapshot } from '@/store/unanswered/actions';
import { sendOrExplain } from '@/store/unanswered/sendOnce';
import { appMessages } from '@/vocabulary/appMessages';
import { extractMethodTypeAndId } from '../rules/inputs';
import { paymentsAction } from './actions';
import { read, readAll, sources } from './reading';
import { getPayments } from './selectors';

export function* deletePaymentMethod(method: PaymentMethod) {
  yield* edit(paymentsAction.deletePaymentMethod(method.id), {
    thing: `payment method ${method.id}`,
    ask: () => call(payments.deletePaymentMethod, { post: extractMethodTypeAndId(method) }),
    *verify() {
      const methods = yield* call(sources.paymentMethods.read);
      return !methods.some(({ id }) => sameId(id, method.id));
    },
    explain: appMessages.failedToDeletePaymentMethod,
  });
}

type NewMethod = {
  kind: 'bank account' | 'card';
  /** Identifies the new method among the saved ones. */
  lastFour: string;
  make: Routine<PaymentMethod>;
  opened?: Snapshot;
};

/** Saves a method, once. If the answer gets lost, the method is looked up among the saved ones. */
function* create({ kind, lastFour, make, opened }: NewMethod) {
  const isAlike = (method: PaymentMethod) =>
    'lastFour' in method &&
    method.lastFour === lastFour &&
    (method.__typename === 'BankAccount') === (kind === 'bank account');
  const sent = yield* sendOrExplain(`${kind} ${lastFour}`, {
    opened,
    *read() {
      const methods = yield* call(sources.paymentMethods.read);
      return methods.filter(isAlike).map(({ id }) => ({ id: String(id) }));
    },
    *send() {
      const method = yield* call(make);
      yield* put(paymentsAction.updatePaymentMethods(method));
      return method;
    },
    explain: appMessages.failedToCreatePaymentMethod,
  });
  if (sent?.state === 'done') return sent.result;
  if (!sent) {
    yield* inBackground(retry, sources.paymentMethods.read); // it may have been saved all the same
    return undefined;
  }
  const { data = [] } = (yield* select(getPayments)).paymentMethods;
  return data.find(({ id }) => sent.found.some((found) => sameId(found.id, id)));
}

export function* createPaymentMethod(input: BankAccountInput | PaymentCardInput, opened?: Snapshot) {
  const userId = yield* select(authSelector.getUserId);
  return yield* 'accountNumber' in input
    ? create({
        kind: 'bank account',
        lastFour: input.accountNumber.slice(-4),
        make: () => call(payments.createBankAccount, userId, input),
        opened,
      })
    : create({
        kind: 'card',
        lastFour: input.cardNumber.slice(-4),
        make: () => call(payments.createPaymentCard, input),
        opened,
      });
}

export function* createPlaidPaymentMethod(account: PlaidAccountFields, opened?: Snapshot) {
  const method = yield* create({
    kind: 'bank account',
    lastFour: account.accountMask,
    *make() {
      const created = yield* call(payments.createPlaidBankAccount, account);
      return { ...created, __typename: 'BankAccount', isPlaidBankAccount: true };
    },
    opened,
  });
  if (method) yield* inBackground(read, 'plaidItems');
  return method;
}

/** Replaces a linked account by the one that was chosen at a renewed login. The service changes autopays as well. */
export function* updatePlaidPaymentMethod(account: PlaidAccountUpdate) {
  const { data: before = [] } = (yield* select(getPayments)).paymentMethods;
  const isNew = ({ id }: PaymentMethod) => !before.some((method) => sameId(method.id, id));
  let successor: BankAccount | undefined;
  yield* edit(undefined, {
    thing: `bank link ${account.itemId}`,
    *ask() {
      successor = yield* call(payments.updateAndCreatePlaidBankAccount, account);
    },
    *verify() {
      const methods = yield* call(sources.paymentMethods.read);
      yield* read('autopays');
      successor = methods
        .filter((method) => method.__typename === 'BankAccount')
        .find((method) => method.lastFour === account.accountMask && isNew(method));
      return !!successor;
    },
    explain: appMessages.failedToUpdatePaidBankAccount,
  });
  if (successor) yield* inBackground(readAll, ['paymentMethods', 'autopays']);
  return successor;
}

/** Marks a bank link as valid or expired. Tells whether it succeeded. */
export function* updatePlaidItem(itemId: string, reauthRequired: boolean) {
  const isDone = yield* edit(undefined, {
    thing: `bank link ${itemId}`,
    ask: () => call(payments.updatePlaidItem, itemId, reauthRequired),
    *verify() {
      const items = yield* call(sources.plaidItems.read);
      return items.some((item) => item.itemId === itemId && !!item.reauthRequired === reauthRequired);
    },
    explain: () => appMessages.failedToReauthorize,
  });
  if (isDone) yield* read('plaidItems');
  return isDone;
}
