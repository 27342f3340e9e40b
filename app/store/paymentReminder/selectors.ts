import { createHasFailedSelector } from '@core/store/status';
import { createShown } from '../edits/createShown';
import type { RootState } from '../state';
import { paymentReminderReducer } from './reducer';

const getShown = createShown(
  ({ paymentReminder }: Pick<RootState, 'paymentReminder' | 'edits'>) => paymentReminder,
  paymentReminderReducer,
);

export const paymentReminderSelector = {
  /** `undefined` until the reminder was read. Saving before that would overwrite the stored one. */
  getPaymentReminder: (state: RootState) => getShown(state) ?? undefined,
  hasFailedToFetch: createHasFailedSelector('PAYMENT_REMINDER'),
};
