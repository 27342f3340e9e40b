import type { Facility, FacilityWeekday, Stay } from '@core/api/types';
import type { Day, DayRange } from '@core/utils/days';

/** "Stays last from 2 to 7 days." What isn't limited isn't mentioned. */
export function describeLengths({ minMultiDayReservation: min = 1, maxMultiDayReservation: max }: Facility) {
  if (max === undefined) return min > 1 ? `Stays last at least ${min} days.` : '';
  const days = max === 1 ? '1 day' : `${max} days`;
  return min < max ? `Stays last from ${min} to ${days}.` : `Stays last ${days}.`;
}

const weekdays: readonly FacilityWeekday[] = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];

const getHours = ({ schedule }: Facility, day: Day) =>
  schedule?.[weekdays[new Date(day).getUTCDay()] ?? 'sun']; // a day alone is read as one in UTC

/** From the check-in of the first day to the check-out of the last. Nothing until both are chosen. */
export function getStay(facility: Facility, { first, last }: DayRange): Stay | undefined {
  if (!first || !last) return undefined;
  return {
    startDate: first,
    endDate: last,
    startTime: getHours(facility, first)?.checkInTime,
    endTime: getHours(facility, last)?.checkOutTime,
  };
}
