import { DateTime } from 'luxon';
import { api } from '@core/api';
import type { AmenityRequest, Id, Wish } from '@core/api/types';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { edit, unlessGone } from '@/store/edits/edit';
import { type ActionOf, call, inBackground, put, select } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { profileSelector } from '@/store/profile/selectors';
import { sendOrExplain } from '@/store/unanswered/sendOnce';
import { unitSelector } from '@/store/unit/selectors';
import { amenityAction } from './actions';
import { signWaiver } from './settingsWorkers';

const { cancelReservationOptimistic, reservationsChanged } = amenityAction;

/** The resident's upcoming reservations, without requests that the office hasn't confirmed yet. */
function* readReservations(maxDate: string) {
  const propertyId = yield* select(unitSelector.getPropertyId);
  const residentUuid = yield* select(authSelector.getUserId);
  return yield* call(api.getReservations, { propertyId, residentUuid, minTime: '0000', maxDate });
}

const traits = ['facilityUuid', 'startDate', 'startTime', 'endDate', 'endTime', 'groupSize'] as const;

function* findAlike(wish: Extract<Wish, { startDate: string }>) {
  const reservations = yield* call(readReservations, wish.startDate);
  return reservations
    .filter((one) => traits.every((trait) => one[trait] === wish[trait]))
    .map(({ reservationUuid }) => ({ id: reservationUuid }));
}

/** Books an amenity, or sends a request for it to the office, and records the waiver that was signed with it. */
export function* reserve(wish: Wish, waiverUuid?: string) {
  const { facilityUuid } = wish;
  const propertyId = yield* select(unitSelector.getPropertyId);
  const resident = {
    residentUuid: yield* select(authSelector.getUserId),
    residentName: yield* select(profileSelector.getUserUserName),
    residentUnitName: yield* select(unitSelector.getUnitName),
  };
  const start = 'startDate' in wish ? `${wish.startDate} ${wish.startTime}` : wish.startDateTime;
  const sent = yield* sendOrExplain(`reservation ${facilityUuid} ${start}`, {
    read: 'startDate' in wish ? () => call(findAlike, wish) : undefined, // requests to the office aren't listed
    send: () => call(api.createReservation, propertyId, { ...wish, ...resident }),
    explain: appMessages.failedToCreateReservation,
  });
  yield* put(reservationsChanged()); // after a refusal too: someone else may have the slot
  if (sent && 'startDate' in wish)
    yield* put(messageAction.showMessage(appMessages.reservationCreated, { type: 'success' })); // also to who has left the form, and would book again
  if (sent && waiverUuid) yield* inBackground(signWaiver, facilityUuid, waiverUuid);
  return sent;
}

/** For properties that only take requests. */
export function* requestReservation(amenityId: Id, request: AmenityRequest) {
  const propertyId = yield* select(unitSelector.getPropertyId);
  return yield* sendOrExplain(`amenity request ${amenityId}`, {
    send: () => call(api.requestReservation, propertyId, amenityId, request),
    explain: appMessages.failedToRequestReservation,
  });
}

const DAYS_AHEAD = 365;

export function* cancelReservation({ reservationUuid, amenityName }: ActionOf<'CANCEL_RESERVATION'>) {
  const propertyId = yield* select(unitSelector.getPropertyId);
  const isDone = yield* edit(cancelReservationOptimistic(reservationUuid), {
    thing: `reservation ${reservationUuid}`,
    ask: unlessGone(() => call(api.cancelReservation, propertyId, reservationUuid)),
    *verify() {
      const lastDay = DateTime.now().plus({ days: DAYS_AHEAD }).toISODate();
      const reservations = yield* call(readReservations, lastDay);
      return !reservations.some((one) => one.reservationUuid === reservationUuid);
    },
    explain: appMessages.cancelReservationError,
  });
  if (!isDone) return;
  yield* put(reservationsChanged());
  const text = appMessages.cancelReservationSuccess(amenityName);
  yield* put(messageAction.showMessage(text, { type: 'success' }));
}
