import { clevertap } from '@core/services/clevertap';
import { createLoggerWithTag } from '@core/services/logger';
import { authSelector } from '@/store/authorization/selectors';
import { call, select, takeEvery, type WorkerGroup } from '@/store/effects';
import { getPayments } from '@/payments/state/selectors';
import { profileSelector } from '@/store/profile/selectors';
import type { RootState } from '@/store/state';

const log = createLoggerWithTag('CleverTap');

/** Until the resident's record has been fetched, name and e-mail address come from the id token. */
function getCleverTapProfile(state: RootState) {
  const { name, email } = profileSelector.getProfileData(state);
  const claims = authSelector.getProfile(state);
  const { paymentOptions, flexPay } = getPayments(state);
  return {
    Name: name || claims.name,
    Identity: claims.sub,
    Email: email || claims.email,
    flexPayEnabled: paymentOptions.data?.flexPay,
    flexPayStatus: flexPay?.status ?? '',
  };
}

const createWorker = (tell: (profile: object) => void, failure: string) =>
  function* tellCleverTap() {
    try {
      yield* call(tell, yield* select(getCleverTapProfile));
    } catch (error) {
      log(failure, error);
    }
  };

const initCleverTap = createWorker(clevertap.setUser, 'Failed to init Clevertap.');
const updateUserInfo = createWorker(clevertap.updateUser, 'Failed to update Clevertap user info.');

export const cleverTapWorkerGroup: WorkerGroup = {
  defaultWatchers: [takeEvery('SAVE_AUTH', initCleverTap), takeEvery('ON_FIRST_RUN', updateUserInfo)],
  workers: { initCleverTap, updateUserInfo },
};
