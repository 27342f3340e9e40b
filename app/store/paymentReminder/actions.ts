import { createFetchActions, createUpdateActions, type ActionsOf } from '@core/store/actionCreator';
import type { PaymentReminder } from '@core/api/types';

type Answer = PaymentReminder | null;

export const paymentReminderAction = {
  ...createFetchActions<'PAYMENT_REMINDER', Answer>('PAYMENT_REMINDER'),
  ...createUpdateActions<'PAYMENT_REMINDER', Answer, PaymentReminder>('PAYMENT_REMINDER'),
};

export type PaymentReminderAction = ActionsOf<typeof paymentReminderAction>;
