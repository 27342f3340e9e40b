import type { PaymentReminder } from '@core/api/types';
import { createHasFailedSelector, createIsUpdatingSelector } from '@core/store/status';
import type { RootState } from '../state';

const none: PaymentReminder = {};

export const paymentReminderSelector = {
  getPaymentReminder: (state: RootState): PaymentReminder => state.paymentReminder ?? none,
  /** Until the stored reminder has been read, saving would overwrite it. */
  isPaymentReminderKnown: (state: RootState) => state.paymentReminder !== null,
  hasFailedToFetch: createHasFailedSelector('PAYMENT_REMINDER'),
  isUpdatingPaymentReminder: createIsUpdatingSelector('PAYMENT_REMINDER'),
};
