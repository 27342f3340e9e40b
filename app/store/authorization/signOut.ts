import { pickedFiles } from '@core/platform/pickedFiles';
import { push } from '@core/platform/push';
import { clevertap } from '@core/services/clevertap';
import { firebase } from '@core/services/firebase';
import { call } from '../effects';

/** The pause between a sign-out and the next sign-in. The screens unmount in it and lose everything typed into them. */
export const UNMOUNT_MS = 100;

const forget = () =>
  Promise.allSettled(
    [firebase.forgetUser, clevertap.forgetUser, push.forgetNotifications, pickedFiles.removeCopies].map(
      async (forgetPart) => forgetPart(),
    ),
  );

/**
 * Deletes the resident's data outside of the store. Each part runs by itself, so that a failure doesn't stop the
 * others.
 */
export function* forgetResident() {
  yield* call(forget);
}
