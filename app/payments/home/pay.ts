import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';

/** Paying begins with the amount, or with the method when the amount stays as it is owed. */
export const editAmount = () => navigation.navigate('OneTimePayment', { isEditingAmountOwed: true });

export function payAmountOwed() {
  tracker.logEvent('OTP_MAKE_A_PAYMENT_ON_SUMMARY_CLICKED');
  navigation.navigate('OneTimePayment', { isEditingAmountOwed: false });
}

export function payAnyAmount() {
  tracker.logEvent('OTP_MAKE_A_PAYMENT_ON_SUMMARY_CLICKED');
  editAmount();
}
