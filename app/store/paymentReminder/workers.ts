import { api } from '@core/api';
import { appMessages } from '@/vocabulary/appMessages';
import { carryOut } from '../carryOut';
import { type ActionOf, call, takeEvery, type WorkerGroup } from '../effects';
import { paymentReminderAction } from './actions';

function* fetchPaymentReminder() {
  yield* carryOut(paymentReminderAction, 'fetchPaymentReminder', () => call(api.fetchPaymentReminder));
}

function* updatePaymentReminder(action: ActionOf<'UPDATE_PAYMENT_REMINDER'>) {
  const { email, altEmail, mobile, altMobile, frequency, dateToSend, remindersEnabled } = action;
  const input = { email, altEmail, mobile, altMobile, frequency, dateToSend, remindersEnabled };
  yield* carryOut(
    paymentReminderAction,
    'updatePaymentReminder',
    () => call(api.updatePaymentReminder, input),
    appMessages.failedToUpdateUserInfo,
  );
}

export const paymentReminderWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeEvery('FETCH_PAYMENT_REMINDER', fetchPaymentReminder),
    takeEvery('UPDATE_PAYMENT_REMINDER', updatePaymentReminder),
  ],
  workers: { fetchPaymentReminder, updatePaymentReminder },
};
