import { navigation } from '@core/services/navigation';
import { authAction } from './actions';
import { put } from '../effects';

/** Signs out a resident whose account was closed. The sign-in screens then open with a notice. */
export function* leaveClosedAccount() {
  navigation.navigateAfterSignOut('AccountClosed');
  yield* put(authAction.deauth('everything'));
}
