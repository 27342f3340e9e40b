import { createFetchActions, createUpdateActions, type ActionsOf } from '@core/store/actionCreator';
import type { PaymentReminder } from '@core/api/types';

type Answer = PaymentReminder | null;

const fetching = createFetchActions<'PAYMENT_REMINDER', Answer>('PAYMENT_REMINDER');
const updating = createUpdateActions<'PAYMENT_REMINDER', Answer, PaymentReminder>('PAYMENT_REMINDER');

export const paymentReminderAction = {
  fetchPaymentReminder: fetching.actions.fetch,
  fetchPaymentReminderStart: fetching.actions.start,
  fetchPaymentReminderSuccess: fetching.actions.success,
  fetchPaymentReminderError: fetching.actions.error,

  updatePaymentReminder: updating.actions.update,
  updatePaymentReminderStart: updating.actions.start,
  updatePaymentReminderSuccess: updating.actions.success,
  updatePaymentReminderError: updating.actions.error,
  updatePaymentReminderCancel: updating.actions.cancel,
};

export type PaymentReminderAction = ActionsOf<typeof paymentReminderAction>;
