import { navigation } from '@core/services/navigation';
import { authAction } from './actions';
import { put } from '../effects';

/** Signs out a resident whose account is gone. The sign-in screens open with the notice that tells so. */
export function* leaveClosedAccount() {
  navigation.navigateAfterSignOut('AccountClosed');
  yield* put(authAction.deauth());
}
