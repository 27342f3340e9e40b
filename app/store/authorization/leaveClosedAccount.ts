import { navigation } from '@core/services/navigation';
import { put, select } from '../effects';
import { authAction } from './actions';
import { authSelector } from './selectors';

/**
 * Signs out a resident whose account was closed, and shows a notice on the sign-in screens. There is no notice if a
 * refused request has signed them out already.
 */
export function* leaveClosedAccount() {
  if (yield* select(authSelector.getIsAuth)) navigation.navigateAfterSignOut('AccountClosed');
  yield* put(authAction.deauth('everything'));
}
