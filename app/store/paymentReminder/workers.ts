import { api } from '@core/api';
import { createLoggerWithTag } from '@core/services/logger';
import { authSelector } from '../authorization/selectors';
import { type ActionOf, call, put, select, takeEvery, type WorkerGroup } from '../effects';
import { messageAction } from '../message/actions';
import { paymentReminderAction } from './actions';
import { appMessages } from '@/vocabulary/appMessages';

const log = createLoggerWithTag('PaymentReminder');

function* fetchPaymentReminder() {
  try {
    const paymentToken = yield* select(authSelector.getPaymentToken);
    yield* put(paymentReminderAction.fetchPaymentReminderStart());
    const { data } = yield* call(api.payments.fetchPaymentReminder, paymentToken);
    yield* put(paymentReminderAction.fetchPaymentReminderSuccess(data.getPaymentReminder));
  } catch (error) {
    yield* put(paymentReminderAction.fetchPaymentReminderError());
    log('Failed to fetch reminders.', error);
  }
}

function* updatePaymentReminder(action: ActionOf<'UPDATE_PAYMENT_REMINDER'>) {
  const { email, altEmail, mobile, altMobile, frequency, dateToSend, remindersEnabled } = action;
  const input = { email, altEmail, mobile, altMobile, frequency, dateToSend, remindersEnabled };
  try {
    const paymentToken = yield* select(authSelector.getPaymentToken);
    yield* put(paymentReminderAction.updatePaymentReminderStart());
    const { data } = yield* call(api.payments.updatePaymentReminder, paymentToken, input);
    yield* put(paymentReminderAction.updatePaymentReminderSuccess(data.setPaymentReminder));
  } catch (error) {
    yield* put(paymentReminderAction.updatePaymentReminderError());
    yield* put(messageAction.showMessage(appMessages.failedToUpdateUserInfo(error)));
    log('Failed to save reminders.', error);
  }
}

export const paymentReminderWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeEvery('FETCH_PAYMENT_REMINDER', fetchPaymentReminder),
    takeEvery('UPDATE_PAYMENT_REMINDER', updatePaymentReminder),
  ],
  workers: { fetchPaymentReminder, updatePaymentReminder },
};
