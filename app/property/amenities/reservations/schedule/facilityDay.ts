import type { Facility, FacilityAvailability, TimeSlot } from '@core/api/types';
import { minutesOf } from '@core/utils/clockTime';
import { type Day, daysBetween } from '@core/utils/days';
import { createClock, DAY, getToday, type Minutes } from '../parts/clock';

export type DaySlot = { start: Minutes; end: Minutes; slot: TimeSlot };

/** A facility's day. Times are minutes since its midnight, also for slots that end the day after. */
export type FacilityDay = {
  facility: Facility;
  day: Day;
  slots: readonly DaySlot[];
  /** The current time on the same scale: negative if the day lies in the future. */
  now: Minutes;
  /** False for times that daylight saving time skips. */
  isOnClock: (time: Minutes) => boolean;
};

export const isFullFacility = ({ reservationType }: Facility): boolean => reservationType === 'fullFacility';

export function readDay(
  facility: Facility,
  { currentFacilityDate: now, timeSlots = [] }: FacilityAvailability,
  picked?: Day,
): FacilityDay {
  const day = picked ?? timeSlots[0]?.startDate ?? now?.date ?? getToday(facility);
  const on = (date: Day, time: number) => daysBetween(day, date) * DAY + minutesOf(time);
  const slots = timeSlots.map((slot) => {
    const start = on(slot.startDate, slot.startTime);
    const end = on(slot.endDate, slot.endTime);
    return { start, end: end > start ? end : end + DAY, slot }; // the service may write midnight as 0 of the same day
  });
  return {
    facility,
    day,
    slots,
    now: now ? on(now.date, now.time) : -Infinity,
    isOnClock: createClock(facility, day),
  };
}

/** The current minute counts as past. */
export const timeHasPassed = ({ now }: FacilityDay, time: Minutes): boolean => now >= time;

export const isOffered = ({ slot: { status } }: DaySlot): boolean =>
  status === 'open' || status === 'available';

export const isAmenityClosed = ({ slots }: FacilityDay): boolean =>
  slots.length === 1 && !slots.some(isOffered);

/** The free slots that aren't over, including one that has begun. */
export const getOffers = (day: FacilityDay): DaySlot[] =>
  day.slots.filter((slot) => isOffered(slot) && !timeHasPassed(day, slot.end));

/** Hides pauses between bookings, and closed slots at the start and end of the day. */
export function isShown({ slots }: FacilityDay, { slot }: DaySlot): boolean {
  const isAtTheEdge = slot === slots[0]?.slot || slot === slots.at(-1)?.slot;
  return !slot.buffer && !(isAtTheEdge && slot.status === 'closed');
}

export function getLastCloseTime(day: FacilityDay): Minutes | undefined {
  const last = day.slots.at(-1);
  return (last && isShown(day, last) ? last : day.slots.at(-2))?.end;
}
