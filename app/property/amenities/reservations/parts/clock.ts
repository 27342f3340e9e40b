import { DateTime, IANAZone } from 'luxon';
import type { Facility } from '@core/api/types';
import { clockTimeOf } from '@core/utils/clockTime';
import { addDays, type Day } from '@core/utils/days';
import { commonHelpers } from '@/vocabulary/commonHelpers';

// Days and clock times are in the facility's time zone, wherever the phone is, and instants are sent in UTC. The
// phone's time zone is used only if the facility's is unknown.

/** Minutes since the facility's midnight. Times of the following night are 1440 or more. */
export type Minutes = number;
export const DAY: Minutes = 24 * 60;

type Place = Pick<Facility, 'timeZone'>;

/** "9:30 am" */
export const formatMinutes = (minutes: Minutes): string =>
  commonHelpers.formatMilitaryTime(clockTimeOf(minutes % DAY));

const zoneOf = ({ timeZone = '' }: Place) => (IANAZone.create(timeZone).isValid ? timeZone : 'default');

/** "May 1, 2024" */
export const writeDay = (day: Day): string => DateTime.fromISO(day).toFormat('LLLL d, yyyy');

/** The current day at the facility. */
export const getToday = (place: Place, now = Date.now()): Day =>
  DateTime.fromMillis(now, { zone: zoneOf(place) }).toFormat('yyyy-MM-dd');

/** The current time at the facility: "0930". */
export const getTime = (place: Place): string => DateTime.now().setZone(zoneOf(place)).toFormat('HHmm');

const readClock = (place: Place, day: Day, minutes: Minutes) =>
  DateTime.fromISO(addDays(day, Math.floor(minutes / DAY)), { zone: zoneOf(place) }).set({
    hour: Math.floor((minutes % DAY) / 60),
    minute: minutes % 60,
  });

/** "2024-05-01T13:30:00.000Z" */
export const toInstant = (place: Place, day: Day, minutes: Minutes): string =>
  readClock(place, day, minutes).toJSDate().toISOString();

/** Tells whether a time exists: daylight saving time skips an hour. */
export function createClock(place: Place, day: Day): (minutes: Minutes) => boolean {
  const length = readClock(place, day, 2 * DAY).diff(readClock(place, day, 0), 'minutes').minutes;
  if (length >= 2 * DAY) return () => true;
  return (minutes) => {
    const { hour, minute } = readClock(place, day, minutes);
    return hour * 60 + minute === minutes % DAY;
  };
}
