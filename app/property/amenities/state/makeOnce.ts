import { api, isUncertain } from '@core/api';
import type { Wish } from '@core/api/types';
import { authSelector } from '@/store/authorization/selectors';
import { call, put, select } from '@/store/effects';
import { profileSelector } from '@/store/profile/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { amenityAction } from './actions';
import { amenitySelector } from './selectors';

// A reservation is made once, whatever becomes of the reply: when that gets lost, the resident's reservations tell
// whether there is one more like it than before. He may well want two, so those from before are looked up first.

const traits = ['facilityUuid', 'startDate', 'startTime', 'endDate', 'endTime', 'groupSize'] as const;

/** The resident's reservations that are just what he wishes. What the office still has to confirm isn't among them. */
function* findAlike(wish: Wish) {
  if (!('startDate' in wish)) return [];
  const propertyId = yield* select(unitSelector.getPropertyId);
  const residentUuid = yield* select(authSelector.getUserId);
  const query = { propertyId, residentUuid, minTime: '0000', maxDate: wish.startDate };
  const reservations = yield* call(api.getReservations, query);
  return reservations
    .filter((one) => traits.every((trait) => one[trait] === wish[trait]))
    .map(({ reservationUuid }) => reservationUuid);
}

/** Fails when it wasn't made, or when nobody knows. */
export function* makeOnce(wish: Wish) {
  const name = JSON.stringify(wish);
  const before = yield* select(amenitySelector.getUnanswered(name));
  let there = yield* call(findAlike, wish);
  const known = before ?? there;
  const isMade = () => there.some((id) => !known.includes(id));

  if (!isMade()) {
    const propertyId = yield* select(unitSelector.getPropertyId);
    const resident = {
      residentUuid: yield* select(authSelector.getUserId),
      residentName: yield* select(profileSelector.getUserUserName),
      residentUnitName: yield* select(unitSelector.getUnitName),
    };
    try {
      yield* call(api.createReservation, propertyId, { ...wish, ...resident });
    } catch (error) {
      if (!isUncertain(error)) throw error;
      yield* put(amenityAction.noteUnanswered(name, known));
      there = yield* call(findAlike, wish);
      if (!isMade()) throw error;
    }
  }
  yield* put(amenityAction.noteUnanswered(name));
}
