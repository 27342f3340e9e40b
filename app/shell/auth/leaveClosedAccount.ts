import { navigation } from '@core/utils/navigation';
import { authAction } from '@/store/authorization/actions';
import { call, put } from '@/store/effects';

/** Signs out a resident whose account is gone. The sign-in screens open with the notice that tells so. */
export function* leaveClosedAccount() {
  yield* call(navigation.navigateAfterSwap, 'AccountClosed');
  yield* put(authAction.deauth());
}
