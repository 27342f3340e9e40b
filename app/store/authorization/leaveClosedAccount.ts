import { navigation } from '@core/services/navigation';
import { put, select } from '../effects';
import { authAction } from './actions';
import { authSelector } from './selectors';

/**
 * Signs out a resident whose account was closed. The sign-in screens then open with a notice. When a refusal has signed
 * out already, nothing waits for them any longer.
 */
export function* leaveClosedAccount() {
  if (yield* select(authSelector.getIsAuth)) navigation.navigateAfterSignOut('AccountClosed');
  yield* put(authAction.deauth('everything'));
}
