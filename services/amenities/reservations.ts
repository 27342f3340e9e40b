import { randomUUID } from 'node:crypto';
import type { FacilityAvailability, Reservation } from '@core/api/types';
import { minutesOf } from '@core/utils/clockTime';
import { daysBetween } from '@core/utils/days';
import { DateTime } from 'luxon';
import { ownRecord } from '../api/people';
import { ownProperty } from '../api/properties';
import { isRecord, textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import type { Booking, StoredFacility } from '../state/facilities';
import { lookUp } from '../state/records';
import { isFree, slotsOf } from './slots';

const propertyOf = (call: UserCall) => ownProperty(call, call.query.get('propertyId') ?? '');

function findFacility(call: UserCall, id: string): StoredFacility {
  const property = propertyOf(call);
  const facility = lookUp(call.world.state.facilities, id);
  if (!facility || facility.property_id !== property.id)
    throw new Refusal(404, 'There is no such amenity.', 'not_found');
  return facility;
}

const shownFacility = ({ property_id: _, pause: __, ...facility }: StoredFacility) => facility;
const shownReservation = ({ user_id: _, ...reservation }: Booking): Reservation => reservation;

const clockOf = ({ timeZone }: StoredFacility) => {
  const now = DateTime.now().setZone(timeZone);
  return { date: now.toISODate() ?? '', time: now.hour * 100 + now.minute };
};

const bookingsOf = ({ world }: UserCall, { facilityUuid }: StoredFacility) =>
  world.state.facility_bookings.filter((booking) => booking.facilityUuid === facilityUuid);

function readDay(value: unknown): string {
  const text = textOf(value);
  if (!/^\d{4}-\d\d-\d\d$/.test(text) || !DateTime.fromISO(text).isValid)
    throw new Refusal(422, 'This is not a date.', 'invalid_date');
  return text;
}

function readClockTime(value: unknown): number {
  const time = typeof value === 'number' ? value : NaN;
  if (!Number.isInteger(time) || time < 0 || time > 2400 || time % 100 > 59)
    throw new Refusal(422, 'This is not a time.', 'invalid_time');
  return time;
}

function readInstant(value: unknown): string {
  const text = textOf(value);
  if (!DateTime.fromISO(text).isValid)
    throw new Refusal(422, 'Please choose when it starts and ends.', 'invalid_time');
  return text;
}

const isOver = (facility: StoredFacility | undefined, { endDate, endTime }: Booking) => {
  if (!facility) return false;
  const now = clockOf(facility);
  const days = daysBetween(now.date, endDate);
  return days < 0 || (days === 0 && minutesOf(endTime) <= minutesOf(now.time));
};

function request(call: UserCall, { facilityUuid }: StoredFacility) {
  const { body, user, world } = call;
  const [startDateTime, endDateTime] = [readInstant(body.startDateTime), readInstant(body.endDateTime)];
  if (Date.parse(endDateTime) <= Date.parse(startDateTime))
    throw new Refusal(422, 'It must end after it starts.', 'invalid_time');
  const notes = textOf(body.notes);
  world.state.facility_requests.push({ facilityUuid, user_id: user.id, startDateTime, endDateTime, notes });
}

function book(call: UserCall, facility: StoredFacility) {
  const { body, user, world } = call;
  if (facility.reserveAheadRequired)
    throw new Refusal(422, 'The office has to confirm this reservation.', 'request_required');
  const booking: Booking = {
    reservationUuid: randomUUID(),
    facilityUuid: facility.facilityUuid,
    user_id: user.id,
    startDate: readDay(body.startDate),
    endDate: readDay(body.endDate),
    startTime: readClockTime(body.startTime),
    endTime: readClockTime(body.endTime),
    groupSize: Math.max(1, Number(body.groupSize) || 1),
    includeResource: body.includeResource === true,
  };
  if (isOver(facility, booking) || !isFree(facility, bookingsOf(call, facility), booking))
    throw new Refusal(409, 'This time is no longer available.', 'taken');
  world.state.facility_bookings.push(booking);
}

const facilityRoutes = [
  resident.get('/facility', (call) => {
    const { id } = propertyOf(call);
    const own = Object.values(call.world.state.facilities).filter(({ property_id }) => property_id === id);
    return own.map(shownFacility);
  }),
  resident.get('/facility/:id', (call, id) => shownFacility(findFacility(call, id))),
  resident.get('/facility/:id/availability', (call, id): FacilityAvailability => {
    const facility = findFacility(call, id);
    const now = clockOf(facility);
    const day = call.query.has('date') ? readDay(call.query.get('date')) : now.date;
    return { currentFacilityDate: now, timeSlots: slotsOf(facility, bookingsOf(call, facility), day) };
  }),
];

const reservationRoutes = [
  /** `maxDate`: the reservations that aren't over yet, up to this day. `minDate`: past ones, since this day. */
  resident.get('/reservation', (call) => {
    propertyOf(call);
    const { query, world } = call;
    const user = ownRecord(call, query.get('residentUuid') ?? '');
    const [minDate, maxDate] = [query.get('minDate'), query.get('maxDate')];
    return world.state.facility_bookings
      .filter((booking) => {
        const { user_id, facilityUuid, startDate } = booking;
        const isPast = isOver(lookUp(world.state.facilities, facilityUuid), booking);
        return (
          user_id === user.id &&
          (!maxDate || (!isPast && startDate <= maxDate)) &&
          (!minDate || (isPast && startDate >= minDate))
        );
      })
      .sort((one, other) => one.startDate.localeCompare(other.startDate) || one.startTime - other.startTime)
      .slice(0, Number(query.get('limit')) || undefined)
      .map(shownReservation);
  }),
  resident.post('/reservation', (call) => {
    const facility = findFacility(call, textOf(call.body.facilityUuid));
    ownRecord(call, textOf(call.body.residentUuid));
    if ('startDateTime' in call.body) request(call, facility);
    else book(call, facility);
    return {};
  }),
  resident.delete('/reservation/:id', (call, id) => {
    propertyOf(call);
    const { state } = call.world;
    const booking = state.facility_bookings.find(
      ({ reservationUuid, user_id }) => reservationUuid === id && user_id === call.user.id,
    );
    if (!booking) throw new Refusal(404, 'There is no such reservation.', 'not_found');
    state.facility_bookings = state.facility_bookings.filter((one) => one !== booking);
    return {};
  }),
];

const settingsRoutes = [
  resident.get('/resident/:user', (call, userId) => {
    propertyOf(call);
    const settings = lookUp(call.world.state.facility_settings, String(ownRecord(call, userId).id));
    if (!settings) throw new Refusal(404, 'This resident has no settings yet.', 'not_found');
    return settings;
  }),
  /** Replaces only the given settings. */
  resident.patch('/resident/:user', (call, userId) => {
    propertyOf(call);
    const { id } = ownRecord(call, userId);
    const { facility_settings: all } = call.world.state;
    const { pinnedFacilityUuids: pinned, signedWaivers } = call.body;
    all[id] = {
      ...all[id],
      ...(Array.isArray(pinned) && { pinnedFacilityUuids: pinned.map(textOf) }),
      ...(isRecord(signedWaivers) && { signedWaivers: readWaivers(signedWaivers) }),
    };
    return {};
  }),
];

const readWaivers = (given: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(given).map(([facility, value]) => {
      const { signedOn, waiverUuid } = isRecord(value) ? value : {};
      return [facility, { signedOn: readInstant(signedOn), waiverUuid: textOf(waiverUuid) }];
    }),
  );

export const reservationServiceRoutes = [...facilityRoutes, ...reservationRoutes, ...settingsRoutes];
