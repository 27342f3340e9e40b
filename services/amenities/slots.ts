import type { FacilityWeekday, SlotStatus, TimeSlot } from '@core/api/types';
import { clockTimeOf, minutesOf } from '@core/utils/clockTime';
import { daysBetween } from '@core/utils/days';
import { DateTime } from 'luxon';
import type { Booking, StoredFacility } from '../state/facilities';

/** Minutes since the start of the requested day, on the facility's clock. */
type Span = { from: number; to: number };

const dayLength = 24 * 60;

const spanOf = (
  stay: Pick<Booking, 'startDate' | 'startTime' | 'endDate' | 'endTime'>,
  day: string,
): Span => ({
  from: daysBetween(day, stay.startDate) * dayLength + minutesOf(stay.startTime),
  to: daysBetween(day, stay.endDate) * dayLength + minutesOf(stay.endTime),
});
export const overlap = (one: Span, other: Span) => one.from < other.to && other.from < one.to;

export function hoursOf({ schedule }: StoredFacility, day: string) {
  const weekday = DateTime.fromISO(day).setLocale('en').toFormat('ccc').toLowerCase() as FacilityWeekday;
  return schedule?.[weekday];
}

const capacityOf = ({ totalOccupancy, maxPeoplePerReservation }: StoredFacility) =>
  totalOccupancy ?? maxPeoplePerReservation ?? 1;

/** The slots of a whole day, given the facility's `bookings`. */
export function slotsOf(facility: StoredFacility, bookings: Booking[], day: string): TimeSlot[] {
  const taken = bookings
    .map((booking) => ({ ...booking, ...spanOf(booking, day) }))
    .sort((one, other) => one.from - other.from);

  const slot = (status: SlotStatus, from: number, to: number, numAvailable = 0): TimeSlot => {
    const withResource = taken.filter((one) => one.includeResource && overlap(one, { from, to }));
    return {
      startDate: day,
      endDate: day,
      startTime: clockTimeOf(from),
      endTime: clockTimeOf(to),
      status,
      numAvailable,
      numResourcesAvailable:
        numAvailable && Math.max(0, (facility.resources?.count ?? 0) - withResource.length),
      buffer: status === 'buffer',
    };
  };
  const closed = (from: number, to: number) => (from < to ? [slot('closed', from, to)] : []);

  /** Slots of the same length, which several parties can share while there is room. */
  function steps(opening: number, closing: number): TimeSlot[] {
    const { duration = 60, pause = 0, rsvpRequired } = facility;
    const slots: TimeSlot[] = [];
    for (let from = opening; from + duration <= closing; from += duration + pause) {
      const to = from + duration;
      const people = taken.filter((one) => overlap(one, { from, to }));
      const free = capacityOf(facility) - people.reduce((sum, { groupSize = 1 }) => sum + groupSize, 0);
      slots.push(
        free > 0 ? slot(rsvpRequired ? 'available' : 'open', from, to, free) : slot('full', from, to),
      );
      if (pause && to < closing) slots.push(slot('buffer', to, Math.min(to + pause, closing)));
    }
    return slots;
  }

  /** For a facility that one party books as a whole: the gaps between the bookings. */
  function gaps(opening: number, closing: number): TimeSlot[] {
    const { minDuration = 0, pause = 0 } = facility;
    const slots: TimeSlot[] = [];
    let from = opening;
    const fill = (status: SlotStatus, until: number, numAvailable?: number) => {
      const to = Math.min(until, closing);
      if (from < to) slots.push(slot(status, from, to, numAvailable));
      from = Math.max(from, to);
    };
    const fillGap = (until: number) =>
      until - from < minDuration ? fill('unavailable', until) : fill('open', until, capacityOf(facility));
    for (const one of taken) {
      if (!overlap(one, { from: opening, to: closing })) continue;
      fillGap(one.from);
      fill('full', one.to);
      fill('buffer', one.to + pause);
    }
    fillGap(closing);
    return slots;
  }

  const { startTime, endTime } = hoursOf(facility, day) ?? {};
  if (startTime === undefined || endTime === undefined) return closed(0, dayLength);
  const [opening, closing] = [minutesOf(startTime), minutesOf(endTime)];
  const isWhole = facility.reservationType === 'fullFacility' || facility.reservationType === 'multiDay';
  return [
    ...closed(0, opening),
    ...(isWhole ? gaps : steps)(opening, closing),
    ...closed(closing, dayLength),
  ];
}

/** Whether `wanted` is still available. */
export function isFree(facility: StoredFacility, bookings: Booking[], wanted: Booking): boolean {
  const { startDate, endDate, groupSize = 1 } = wanted;
  const span = spanOf(wanted, startDate);
  if (facility.reservationType === 'multiDay') {
    const { minMultiDayReservation = 1, maxMultiDayReservation = Infinity } = facility;
    const days = daysBetween(startDate, endDate);
    const fits = days >= minMultiDayReservation && days <= maxMultiDayReservation;
    return fits && !bookings.some((booking) => overlap(span, spanOf(booking, startDate)));
  }

  const slots = slotsOf(facility, bookings, startDate).filter(
    ({ numAvailable = 0 }) => numAvailable >= groupSize,
  );
  const isWithin = (slot: Span) => slot.from <= span.from && span.to <= slot.to;
  if (facility.reservationType !== 'fullFacility')
    return slots.some((slot) => slot.startTime === wanted.startTime && slot.endTime === wanted.endTime);
  const { minDuration = 0, duration = dayLength } = facility;
  const length = span.to - span.from;
  return (
    length >= minDuration && length <= duration && slots.some((slot) => isWithin(spanOf(slot, startDate)))
  );
}
