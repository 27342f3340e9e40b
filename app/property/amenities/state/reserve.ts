import { api, ApiError } from '@core/api';
import { log } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { type ActionOf, call, put, select } from '@/store/effects';
import { profileSelector } from '@/store/profile/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { amenityAction, type Progress } from './actions';
import { amenitySelector } from './selectors';

/** Goes on when its form is left: the waiver that was agreed to is recorded all the same. */
export function* reserve({ formId, wish, waiverUuid }: ActionOf<'RESERVE_FACILITY'>) {
  const earlier = yield* select(amenitySelector.getProgress(formId));
  if (earlier && !earlier.failure) return; // a second press
  const follow = (progress: Progress) => put(amenityAction.followReservation(formId, progress));

  yield* follow({ isUnderWay: true });
  const propertyId = yield* select(unitSelector.getPropertyId);
  const resident = {
    residentUuid: yield* select(authSelector.getUserId),
    residentName: yield* select(profileSelector.getUserUserName),
    residentUnitName: yield* select(unitSelector.getUnitName),
  };
  try {
    yield* call(api.createReservation, propertyId, { ...wish, ...resident });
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
