import { pickedFiles } from '@core/platform/pickedFiles';
import { push } from '@core/platform/push';
import { clevertap } from '@core/services/clevertap';
import { firebase } from '@core/services/firebase';
import { call } from '../effects';

const forget = () =>
  Promise.allSettled(
    [firebase.forgetUser, clevertap.forgetUser, push.forgetNotifications, pickedFiles.removeCopies].map(
      async (forgetPart) => forgetPart(),
    ),
  );

/** What lies outside of the store is forgotten at the sign-out as well. Each part for itself: one may fail. */
export function* forgetResident() {
  yield* call(forget);
}
