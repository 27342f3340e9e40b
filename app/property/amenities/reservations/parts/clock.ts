import { DateTime, IANAZone } from 'luxon';
import type { Facility } from '@core/api/types';
import { clockTimeOf } from '@core/utils/clockTime';
import { addDays, type Day } from '@core/utils/days';
import { commonHelpers } from '@/vocabulary/commonHelpers';

// Three clocks are kept apart. Days and clock times are the facility's, wherever the phone is; instants are sent in UTC;
// the phone's own clock counts only while the facility's time zone is unknown.

/** Since the midnight that begins a day at the facility. Those of the night after it go on from 1440. */
export type Minutes = number;
export const DAY: Minutes = 24 * 60;

type Place = Pick<Facility, 'timeZone'>;

/** "9:30 am" */
export const formatMinutes = (minutes: Minutes): string =>
  commonHelpers.formatMilitaryTime(clockTimeOf(minutes % DAY));

const zoneOf = ({ timeZone = '' }: Place) => (IANAZone.create(timeZone).isValid ? timeZone : 'default');

/** "May 1, 2024" */
export const writeDay = (day: Day): string => DateTime.fromISO(day).toFormat('LLLL d, yyyy');

/** The day that it is at the facility. */
export const getToday = (place: Place): Day => DateTime.now().setZone(zoneOf(place)).toFormat('yyyy-MM-dd');

/** The time that it is there: "0930". */
export const getTime = (place: Place): string => DateTime.now().setZone(zoneOf(place)).toFormat('HHmm');

const readClock = (place: Place, day: Day, minutes: Minutes) =>
  DateTime.fromISO(addDays(day, Math.floor(minutes / DAY)), { zone: zoneOf(place) }).set({
    hour: Math.floor((minutes % DAY) / 60),
    minute: minutes % 60,
  });

/** "2024-05-01T13:30:00.000Z" */
export const toInstant = (place: Place, day: Day, minutes: Minutes): string =>
  readClock(place, day, minutes).toJSDate().toISOString();

/** Tells which times there are on a day and in the night after it: when summer time begins, an hour is skipped. */
export function createClock(place: Place, day: Day): (minutes: Minutes) => boolean {
  const length = readClock(place, day, 2 * DAY).diff(readClock(place, day, 0), 'minutes').minutes;
  if (length >= 2 * DAY) return () => true;
  return (minutes) => {
    const { hour, minute } = readClock(place, day, minutes);
    return hour * 60 + minute === minutes % DAY;
  };
}
