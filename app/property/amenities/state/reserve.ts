import { ApiError } from '@core/api';
import { log } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { type ActionOf, call, put, select } from '@/store/effects';
import { amenityAction, type Progress } from './actions';
import { makeOnce } from './makeOnce';
import { amenitySelector } from './selectors';

/** Goes on when its form is left: the waiver that was agreed to is recorded all the same. */
export function* reserve({ formId, wish, waiverUuid }: ActionOf<'RESERVE_FACILITY'>) {
  const earlier = yield* select(amenitySelector.getProgress(formId));
  if (earlier && !earlier.failure) return; // a second press
  const follow = (progress: Progress) => put(amenityAction.followReservation(formId, progress));

  yield* follow({ isUnderWay: true });
  try {
    yield* call(makeOnce, wish);
  } catch (error) {
    log('not reserved', error);
    yield* follow({ isUnderWay: false, failure: appMessages.failedToCreateReservation(error) });
    const wasTaken = error instanceof ApiError && error.statusCode === 409;
    if (wasTaken) yield* put(amenityAction.reservationsChanged());
    return;
  }
  yield* follow({ isUnderWay: false });
  if (waiverUuid) yield* put(amenityAction.signWaiver(wish.facilityUuid, waiverUuid));
  yield* put(amenityAction.reservationsChanged());
}
