import type { Booking, Facility, Stay } from '@core/api/types';
import { clockTimeOf } from '@core/utils/clockTime';
import { addDays } from '@core/utils/days';
import { DAY, type Minutes } from '../parts/clock';
import {
  type DaySlot,
  type FacilityDay,
  isFullFacility,
  isOffered,
  timeHasPassed,
} from '../schedule/facilityDay';
import { getFullFacilityEndTimes, getFullFacilityStartTimes } from '../schedule/times';

/** The row that was tapped in a day's schedule, or the days that were chosen in the calendar. */
export type Choice = { day: FacilityDay; slot: DaySlot; start: Minutes } | { stay: Stay };

/** Applies newer availability to a choice. A slot that no longer exists counts as unavailable. */
export function updateChoice(choice: Choice, day: FacilityDay | undefined): Choice {
  if ('stay' in choice || !day) return choice;
  const { slot } = choice;
  if (day.day !== choice.day.day) return { ...choice, day: { ...choice.day, now: Infinity } }; // the chosen day is over
  const found = day.slots.find(({ start, end }) => start === slot.start && end === slot.end);
  return { ...choice, day, slot: found ?? { ...slot, slot: { ...slot.slot, status: 'unavailable' } } };
}

/** The resident's input in the booking sheet. */
export type Draft = {
  /** Includes the resident. */
  groupSize?: number;
  /** Only when the whole facility is reserved. */
  start?: Minutes;
  end?: Minutes;
  includeResource: boolean;
};

/** Items never take guests. */
export const asksForGuests = ({ amenityType, guestsAllowed }: Facility): boolean =>
  amenityType === 'space' && !!guestsAllowed;

export function getGuestOptions(facility: Facility, choice: Choice) {
  const isWhole = isFullFacility(facility);
  const most = (isWhole ? facility.totalOccupancy : facility.maxPeoplePerReservation) ?? 1;
  const free = isWhole || 'stay' in choice ? Infinity : (choice.slot.slot.numAvailable ?? 0);
  return Array.from({ length: Math.max(1, most) }, (_, index) => {
    const size = index + 1;
    return { id: size, name: size === 1 ? '1 (Just Me)' : String(size), disabled: size > 1 && size > free };
  });
}

const isStillOffered = (options: readonly { id: number; disabled?: boolean }[], chosen: number | undefined) =>
  options.some(({ id, disabled }) => id === chosen && !disabled);

/** The choices for start and end, and what is chosen. An end that doesn't fit the start is dropped. */
export function getHours(day: FacilityDay, { start, end }: Draft) {
  const starts = getFullFacilityStartTimes(day);
  const ends = start === undefined ? [] : getFullFacilityEndTimes(day, start);
  return { starts, ends, start, end: isStillOffered(ends, end) ? end : undefined };
}

function writeHours({ day }: FacilityDay, start: Minutes, end: Minutes): Stay {
  const startsLater = Math.floor(start / DAY);
  const endsLater = Math.ceil(end / DAY) - 1; // midnight is 2400 of the day before
  return {
    startDate: addDays(day, startsLater),
    startTime: clockTimeOf(start - startsLater * DAY),
    endDate: addDays(day, endsLater),
    endTime: clockTimeOf(end - endsLater * DAY),
  };
}

/** Full, closed and past rows can be tapped too, but not booked. For a stay of several days only the service knows. */
export function isAvailable(choice: Choice, { start }: Draft): boolean {
  if ('stay' in choice) return true;
  const { day, slot } = choice;
  if (isFullFacility(day.facility)) return isStillOffered(getFullFacilityStartTimes(day), start);
  return isOffered(slot) && !timeHasPassed(day, slot.end);
}

function getStay(choice: Choice, draft: Draft): Stay | undefined {
  if ('stay' in choice) return choice.stay;
  const { day, slot } = choice;
  if (isFullFacility(day.facility)) {
    const { start, end } = getHours(day, draft);
    return start === undefined || end === undefined ? undefined : writeHours(day, start, end);
  }
  const { startDate, endDate, startTime, endTime } = slot.slot;
  return { startDate, endDate, startTime, endTime };
}

/** `undefined` until all required input is there. */
export function getBooking(facility: Facility, choice: Choice, draft: Draft): Booking | undefined {
  const { groupSize, includeResource } = draft;
  const stay = isAvailable(choice, draft) && getStay(choice, draft);
  if (!stay) return undefined;
  if (asksForGuests(facility) && !isStillOffered(getGuestOptions(facility, choice), groupSize))
    return undefined;
  return { facilityUuid: facility.facilityUuid, ...stay, includeResource, groupSize: groupSize ?? 1 };
}
