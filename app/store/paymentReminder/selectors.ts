import type { RootState } from '../state';

export const paymentReminderSelector = {
  getPaymentReminder: (state: RootState) => state.paymentReminder,
};
