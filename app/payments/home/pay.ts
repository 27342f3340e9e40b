import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';

/** The wizard starts with the amounts, or with the methods when the balance is paid as it is. */
export const editAmount = () => navigation.navigate('OneTimePayment', { isEditingAmountOwed: true });

export function payAmountOwed() {
  tracker.logEvent('OTP_MAKE_A_PAYMENT_ON_SUMMARY_CLICKED');
  navigation.navigate('OneTimePayment', { isEditingAmountOwed: false });
}

export function payAnyAmount() {
  tracker.logEvent('OTP_MAKE_A_PAYMENT_ON_SUMMARY_CLICKED');
  editAmount();
}
