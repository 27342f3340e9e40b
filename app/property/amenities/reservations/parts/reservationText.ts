import { DateTime } from 'luxon';
import type { ClockTime, Facility, Reservation, Stay } from '@core/api/types';
import { minutesOf } from '@core/utils/clockTime';
import { addDays } from '@core/utils/days';
import { getToday } from './clock';

/** 930 is "9:30" and 1930 "7:30"; 2400 is midnight like 0. */
const formatClock = (time: ClockTime) => {
  const minutes = minutesOf(time);
  return `${Math.floor(minutes / 60) % 12 || 12}:${String(minutes % 60).padStart(2, '0')}`;
};
const halfOf = (time: ClockTime) => (minutesOf(time) % 1440 < 720 ? 'am' : 'pm');

/** "9:30 - 10:30 am". A stay may lack either time. */
export function formatTimes({ startTime, endTime }: Stay): string {
  const times = [startTime, endTime].filter((time) => time != null);
  const last = times.at(-1);
  return last === undefined ? '' : `${times.map(formatClock).join(' - ')} ${halfOf(last)}`;
}

/** "Today" and "Tomorrow" in the facility's time zone, else the day in the given format. */
export function nameDay({ startDate }: Reservation, facility: Facility | undefined, format: string): string {
  const today = getToday(facility ?? {});
  if (startDate === today) return 'Today';
  if (startDate === addDays(today, 1)) return 'Tomorrow';
  return DateTime.fromISO(startDate).toFormat(format);
}

/** `undefined` if the amenity is no longer offered. */
export const findFacility = (facilities: readonly Facility[], { facilityUuid }: Reservation) =>
  facilities.find((facility) => facility.facilityUuid === facilityUuid);
