import { DateTime } from 'luxon';
import { api } from '@core/api';
import type { Amenity, AmenityRequest, Booking, BookingRequest, Facility } from '@core/api/types';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { edit, unlessGone } from '@/store/edits/edit';
import { type ActionOf, call, inBackground, put, select } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { modalAction } from '@/store/modal/actions';
import { answer } from '@/store/message/answer';
import { profileSelector } from '@/store/profile/selectors';
import type { AppAction } from '@/store/state';
import type { Read } from '@/store/unanswered/arrived';
import { sendOrExplain } from '@/store/unanswered/sendOnce';
import { unitSelector } from '@/store/unit/selectors';
import { amenityAction } from './actions';
import { signWaiver } from './settingsWorkers';

const { cancelReservationOptimistic, reservationsChanged } = amenityAction;

/** The resident's upcoming reservations, without requests that the property manager hasn't confirmed yet. */
function* readReservations(maxDate: string) {
  const propertyId = yield* select(unitSelector.getPropertyId);
  const residentUuid = yield* select(authSelector.getUserId);
  return yield* call(api.getReservations, { propertyId, residentUuid, minTime: '0000', maxDate });
}

const traits = ['facilityUuid', 'startDate', 'startTime', 'endDate', 'endTime', 'groupSize'] as const;

function* findAlike(booking: Booking) {
  const reservations = yield* call(readReservations, booking.startDate);
  return reservations
    .filter((one) => traits.every((trait) => one[trait] === booking[trait]))
    .map(({ reservationUuid }) => ({ id: reservationUuid }));
}

type Sending = {
  /** Distinguishes the reservation from others of the same amenity. */
  start: string | null;
  read?: Read;
  /** Shown on any screen: residents who don't learn that the reservation has arrived would send another one. */
  success: AppAction;
};

/** Sends a reservation, and records the waiver that was signed with it. */
function* reserve(
  wish: Booking | BookingRequest,
  waiverUuid: string | undefined,
  { start, read, success }: Sending,
) {
  const { facilityUuid } = wish;
  const propertyId = yield* select(unitSelector.getPropertyId);
  const resident = {
    residentUuid: yield* select(authSelector.getUserId),
    residentName: yield* select(profileSelector.getUserUserName),
    residentUnitName: yield* select(unitSelector.getUnitName),
  };
  const sent = yield* sendOrExplain(`reservation ${facilityUuid} ${start}`, {
    read,
    send: () => call(api.createReservation, propertyId, { ...wish, ...resident }),
    explain: appMessages.failedToCreateReservation,
  });
  yield* put(reservationsChanged()); // after a refusal too: someone else may have taken the slot
  if (sent) yield* put(success);
  if (sent && waiverUuid) yield* inBackground(signWaiver, facilityUuid, waiverUuid);
  return sent;
}

export function* book(booking: Booking, waiverUuid?: string) {
  return yield* reserve(booking, waiverUuid, {
    start: `${booking.startDate} ${booking.startTime}`,
    read: () => call(findAlike, booking),
    success: messageAction.showMessage(appMessages.reservationCreated, { type: 'success', isAnswer: true }),
  });
}

const thankForRequest = (amenityName: string | undefined) =>
  modalAction.showModal(
    { main: 'Success!', sub: appMessages.reservationRequested(amenityName) },
    { autoHide: true, delay: 3000 },
  );

/** For an amenity whose reservations the property manager confirms. The service doesn't list requests. */
export function* requestBooking({ name }: Facility, request: BookingRequest, waiverUuid?: string) {
  return yield* reserve(request, waiverUuid, {
    start: request.startDateTime,
    success: thankForRequest(name),
  });
}

/** For properties that only take requests. */
export function* requestReservation({ id, name }: Pick<Amenity, 'id' | 'name'>, request: AmenityRequest) {
  const propertyId = yield* select(unitSelector.getPropertyId);
  const sent = yield* sendOrExplain(`amenity request ${id}`, {
    send: () => call(api.requestReservation, propertyId, id, request),
    explain: appMessages.failedToRequestReservation,
  });
  if (sent) yield* put(thankForRequest(name));
  return sent;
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
  yield* answer(text, 'success');
}
