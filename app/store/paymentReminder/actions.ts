import { createFetchActions, createOptimisticUpdateActions, type ActionsOf } from '@core/store/actionCreator';
import type { PaymentReminder } from '@core/api/types';

export const paymentReminderAction = {
  ...createFetchActions<'PAYMENT_REMINDER', PaymentReminder | null>('PAYMENT_REMINDER'),
  ...createOptimisticUpdateActions<'PAYMENT_REMINDER', PaymentReminder>('PAYMENT_REMINDER'),
};

export type PaymentReminderAction = ActionsOf<typeof paymentReminderAction>;
