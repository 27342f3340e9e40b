import type { PaymentReminder } from '@core/api/types';
import { withData } from '@core/store/wrappers';
import type { PaymentReminderAction } from './actions';

export type PaymentReminderState = PaymentReminder;

const initialState: PaymentReminderState = {};

export const paymentReminderReducer = withData<PaymentReminderState, PaymentReminderAction>([
  'FETCH_PAYMENT_REMINDER_SUCCESS',
  'UPDATE_PAYMENT_REMINDER_SUCCESS',
])((state = initialState) => state);
