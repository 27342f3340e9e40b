import { pickedFiles } from '@core/platform/pickedFiles';
import { push } from '@core/platform/push';
import { clevertap } from '@core/services/clevertap';
import { firebase } from '@core/services/firebase';
import { call } from '../effects';

/** Between a sign-out and the next sign-in: lets the screens unmount, with everything typed into them. */
export const UNMOUNT_MS = 100;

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
