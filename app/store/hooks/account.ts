import type { PaymentReminder, UserRecord } from '@core/api/types';
import { paymentReminderAction } from '../paymentReminder/actions';
import { paymentReminderSelector } from '../paymentReminder/selectors';
import { profileAction } from '../profile/actions';
import { profileSelector } from '../profile/selectors';
import type { StoreData } from './server';

// The resident's own data in the store, for `useStoreData`.

/** The side menu fetches it when it appears. */
export const ownProfile: StoreData<UserRecord> = {
  get: profileSelector.getKnownProfile,
  hasFailed: profileSelector.hasFailedToFetch,
  fetch: profileAction.fetchProfile,
};

export const ownReminder: StoreData<PaymentReminder> = {
  get: paymentReminderSelector.getPaymentReminder,
  hasFailed: paymentReminderSelector.hasFailedToFetch,
  fetch: paymentReminderAction.fetchPaymentReminder,
};
