import { createIsUpdatingSelector } from '@core/store/status';
import type { RootState } from '../state';

export const paymentReminderSelector = {
  getPaymentReminder: (state: RootState) => state.paymentReminder,
  isUpdatingPaymentReminder: createIsUpdatingSelector('PAYMENT_REMINDER'),
};
