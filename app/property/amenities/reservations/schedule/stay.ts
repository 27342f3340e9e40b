import type { Facility, FacilityWeekday, Stay } from '@core/api/types';
import type { Day, DayRange } from '@core/utils/days';

/** "Stays last 2 to 7 days." Leaves out limits that aren't set. */
export function describeLengths({ minMultiDayReservation: min = 1, maxMultiDayReservation: max }: Facility) {
  if (max === undefined) return min > 1 ? `Stays last at least ${min} days.` : '';
  const days = max === 1 ? '1 day' : `${max} days`;
  return min < max ? `Stays last ${min} to ${days}.` : `Stays last ${days}.`;
}

const weekdays: readonly FacilityWeekday[] = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];

const getHours = ({ schedule }: Facility, day: Day) =>
  schedule?.[weekdays[new Date(day).getUTCDay()] ?? 'sun']; // `new Date` reads a date without a time as UTC

/** `undefined` until both days are chosen. */
export function getStay(facility: Facility, { first, last }: DayRange): Stay | undefined {
  if (!first || !last) return undefined;
  return {
    startDate: first,
    endDate: last,
    startTime: getHours(facility, first)?.checkInTime,
    endTime: getHours(facility, last)?.checkOutTime,
  };
}
