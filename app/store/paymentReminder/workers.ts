import { api } from '@core/api';
import type { PaymentReminder } from '@core/api/types';
import { misc } from '@core/utils/misc';
import { appMessages } from '@/vocabulary/appMessages';
import { carryOut } from '../carryOut';
import { edit } from '../edits/edit';
import { type ActionOf, call, put, takeEvery, type WorkerGroup } from '../effects';
import { readCurrent } from '../readCurrent';
import { paymentReminderAction } from './actions';

const readReminder = readCurrent(
  (state) => state.paymentReminder,
  () => call(api.fetchPaymentReminder),
);

function* fetchPaymentReminder() {
  yield* carryOut(paymentReminderAction, 'fetchPaymentReminder', readReminder);
}

/** The service keeps numbers without their punctuation, and no empty fields. */
const normalize = (field: unknown) => misc.formatPhoneNumber(String(field ?? '')) ?? '';

const isSame = (stored: PaymentReminder, wanted: PaymentReminder) =>
  (
    ['email', 'altEmail', 'mobile', 'altMobile', 'frequency', 'dateToSend', 'remindersEnabled'] as const
  ).every((name) => normalize(stored[name]) === normalize(wanted[name]));

/** Returns whether the reminder was saved. */
export function* updatePaymentReminder({ type, ...reminder }: ActionOf<'UPDATE_PAYMENT_REMINDER'>) {
  return yield* edit(paymentReminderAction.updatePaymentReminderOptimistic(reminder), {
    thing: 'payment reminder',
    ask: () => call(api.updatePaymentReminder, reminder),
    save: paymentReminderAction.fetchPaymentReminderSuccess,
    *verify() {
      const stored = yield* call(readReminder);
      yield* put(paymentReminderAction.fetchPaymentReminderSuccess(stored));
      return isSame(stored, reminder);
    },
    explain: appMessages.failedToUpdateUserInfo,
  });
}

export const paymentReminderWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeEvery('FETCH_PAYMENT_REMINDER', fetchPaymentReminder),
    takeEvery('UPDATE_PAYMENT_REMINDER', updatePaymentReminder),
  ],
  workers: { fetchPaymentReminder, updatePaymentReminder },
};
