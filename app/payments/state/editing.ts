import { isUncertain } from '@core/api';
import { payments } from '@core/api/payments';
import type {
  AutopayType,
  BankAccount,
  BankAccountInput,
  Id,
  PaymentCardInput,
  PaymentMethod,
  PlaidAccountFields,
  PlaidAccountUpdate,
} from '@core/api/types';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { changeAtOnce } from '@/store/carryOut';
import { all, call, inBackground, put, type Routine, select } from '@/store/effects';
import { paymentEdit, type PaymentEdit, paymentsAction } from './actions';
import { answer } from './answer';
import { type Explain, type Kind, markChanged, read, readAll } from './loading';
import { extractMethodTypeAndId } from '../rules/inputs';

/** Shows an edit of a list at once. It tells whether the service agreed; when nobody knows, the list is read again. */
function* edit(kind: Kind, change: PaymentEdit, ask: Routine<unknown>, explain: Explain) {
  let failure: unknown;
  const isDone = yield* changeAtOnce(
    paymentsAction.showEdit(change),
    paymentsAction.dropEdit(change),
    ask,
    (error) => explain((failure = error)),
  );
  if (isDone) {
    markChanged(kind);
    yield* put(paymentsAction.keepEdit(change));
  } else if (isUncertain(failure)) yield* inBackground(read, kind);
  return isDone;
}

export function* voidPayment(transId: Id) {
  const id = yield* select(authSelector.getUserId);
  const isDone = yield* edit(
    'paymentHistory',
    paymentEdit.voidPayment(transId),
    () => call(payments.voidPayment, { id, post: { transId } }),
    appMessages.failedToVoidPayment,
  );
  if (isDone) yield* readAll(['paymentStatus', 'balanceDetail']);
}

export function* deletePaymentMethod(method: PaymentMethod) {
  yield* edit(
    'paymentMethods',
    paymentEdit.deletePaymentMethod(method.id),
    () => call(payments.deletePaymentMethod, { post: extractMethodTypeAndId(method) }),
    appMessages.failedToDeletePaymentMethod,
  );
}

const autopayEdits = {
  skip: {
    change: paymentEdit.skipAutopay,
    ask: payments.skipAutopay,
    explain: appMessages.failedToSkipAutopay,
  },
  cancelSkip: {
    change: paymentEdit.cancelSkipAutopay,
    ask: payments.cancelSkipAutopay,
    explain: appMessages.failedToCancelSkipAutopay,
  },
  cancel: {
    change: paymentEdit.cancelAutopay,
    ask: payments.cancelAutopay,
    explain: appMessages.failedToCancelAutopay,
  },
};

function* editAutopay(name: keyof typeof autopayEdits, id: Id, type: AutopayType) {
  const { change, ask, explain } = autopayEdits[name];
  return yield* edit('autopays', change(id, type), () => call(ask, { id: Number(id), type }), explain);
}

/** Skips, resumes or cancels one autopay. */
const changeAutopay = (name: keyof typeof autopayEdits) =>
  function* (autopayId: Id, autopayType: AutopayType) {
    const isDone = yield* editAutopay(name, autopayId, autopayType);
    if (isDone) yield* read('nextAutoPay', appMessages.failedToFetchNextAutopay);
  };
export const skipAutopay = changeAutopay('skip');
export const cancelSkipAutopay = changeAutopay('cancelSkip');
export const cancelAutopay = changeAutopay('cancel');

export type AutopayChoice = { autoPayId: Id; autopayType: AutopayType; action: 'cancel' | 'skip' };

/** Several at once. Those that the service refuses come back, the others stay as chosen. */
export function* cancelOrSkipAutopay(choices: readonly AutopayChoice[]) {
  yield* all(
    choices.map(({ autoPayId, autopayType, action }) => call(editAutopay, action, autoPayId, autopayType)),
  );
  yield* readAll(['autopays', 'nextAutoPay']);
}

/** Adds the method that the service has made, and gives it. What it makes without telling is found by reading. */
function* create<Method extends PaymentMethod>(ask: Routine<Method>) {
  yield* put(paymentsAction.setIsCreatingMethod(true));
  try {
    const method = yield* call(ask);
    markChanged('paymentMethods');
    yield* put(paymentsAction.updatePaymentMethods(method));
    return method;
  } catch (error) {
    yield* answer(appMessages.failedToCreatePaymentMethod(error));
    if (isUncertain(error)) yield* inBackground(read, 'paymentMethods');
    return undefined;
  } finally {
    yield* put(paymentsAction.setIsCreatingMethod(false));
  }
}

export function* createPaymentMethod(input: BankAccountInput | PaymentCardInput) {
  const userId = yield* select(authSelector.getUserId);
  return yield* call(create<PaymentMethod>, () =>
    'accountNumber' in input
      ? call(payments.createBankAccount, userId, input)
      : call(payments.createPaymentCard, input),
  );
}

export function* createPlaidPaymentMethod(account: PlaidAccountFields) {
  const method = yield* call(create<BankAccount>, function* () {
    const created = yield* call(payments.createPlaidBankAccount, account);
    return { ...created, __typename: 'BankAccount' as const, isPlaidBankAccount: true };
  });
  if (method) yield* inBackground(read, 'plaidItems');
  return method;
}

/** The account that the resident has chosen at a renewed login takes the place of the one before, also in autopays. */
export function* updatePlaidPaymentMethod(account: PlaidAccountUpdate) {
  try {
    const method = yield* call(payments.updateAndCreatePlaidBankAccount, account);
    markChanged('paymentMethods');
    yield* inBackground(readAll, ['paymentMethods', 'autopays']);
    return method;
  } catch (error) {
    yield* answer(appMessages.failedToUpdatePaidBankAccount(error));
    return undefined;
  }
}

/** Tells whether the service knows now whether the bank wants a new login. */
export function* updatePlaidItem(itemId: string, reauthRequired: boolean) {
  try {
    yield* call(payments.updatePlaidItem, itemId, reauthRequired);
    markChanged('plaidItems');
    yield* read('plaidItems');
    return true;
  } catch {
    return false; // it was reported, and the screens have a text of their own
  }
}
