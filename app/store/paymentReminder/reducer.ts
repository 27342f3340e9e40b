import type { PaymentReminder } from '@core/api/types';
import type { PaymentReminderAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    paymentReminder: PaymentReminderState;
  }
  interface SliceActions {
    paymentReminder: PaymentReminderAction;
  }
}

/** Null until the service has answered; a resident without a reminder has an empty one. */
export type PaymentReminderState = PaymentReminder | null;

export function paymentReminderReducer(
  state: PaymentReminderState = null,
  action: PaymentReminderAction,
): PaymentReminderState {
  switch (action.type) {
    case 'FETCH_PAYMENT_REMINDER_SUCCESS':
      return action.payload ?? {};
    case 'UPDATE_PAYMENT_REMINDER_OPTIMISTIC': {
      const { type, ...reminder } = action;
      return reminder;
    }
    default:
      return state;
  }
}
