import type { Facility, FacilityAvailability, TimeSlot } from '@core/api/types';
import { minutesOf } from '@core/utils/clockTime';
import { type Day, daysBetween } from '@core/utils/days';
import { createClock, DAY, type Minutes } from '../parts/clock';

export type DaySlot = { start: Minutes; end: Minutes; slot: TimeSlot };

/** One day at a facility, with all times on one scale: a slot that ends after midnight ends later than it starts. */
export type FacilityDay = {
  facility: Facility;
  day: Day;
  slots: readonly DaySlot[];
  /** Negative before that day, and after it more than the day has. */
  now: Minutes;
  /** False in an hour that the clocks skip. */
  isOnClock: (time: Minutes) => boolean;
};

export const isFullFacility = ({ reservationType }: Facility): boolean => reservationType === 'fullFacility';

export function readDay(
  facility: Facility,
  { currentFacilityDate: now, timeSlots = [] }: FacilityAvailability,
  day: Day,
): FacilityDay {
  const on = (date: Day, time: number) => daysBetween(day, date) * DAY + minutesOf(time);
  const slots = timeSlots.map((slot) => {
    const start = on(slot.startDate, slot.startTime);
    const end = on(slot.endDate, slot.endTime);
    return { start, end: end > start ? end : end + DAY, slot }; // midnight may stand there as 0 of the same day
  });
  return {
    facility,
    day,
    slots,
    now: now ? on(now.date, now.time) : -Infinity,
    isOnClock: createClock(facility, day),
  };
}

/** What starts this very minute has passed. */
export const timeHasPassed = ({ now }: FacilityDay, time: Minutes): boolean => now >= time;

export const isOffered = ({ slot: { status } }: DaySlot): boolean =>
  status === 'open' || status === 'available';

/** Closed for the whole day. */
export const isAmenityClosed = ({ slots }: FacilityDay): boolean =>
  slots.length === 1 && !slots.some(isOffered);

/** What is left to ask for: also what has begun already. */
export const getOffers = (day: FacilityDay): DaySlot[] =>
  day.slots.filter((slot) => isOffered(slot) && !timeHasPassed(day, slot.end));

/** Pauses between bookings aren't shown, nor that it is closed before the first and after the last slot. */
export function isShown({ slots }: FacilityDay, { slot }: DaySlot): boolean {
  const isAtTheEdge = slot === slots[0]?.slot || slot === slots.at(-1)?.slot;
  return !slot.buffer && !(isAtTheEdge && slot.status === 'closed');
}

export function getLastCloseTime(day: FacilityDay): Minutes | undefined {
  const last = day.slots.at(-1);
  return (last && isShown(day, last) ? last : day.slots.at(-2))?.end;
}
