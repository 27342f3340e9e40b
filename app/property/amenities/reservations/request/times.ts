import { DateTime } from 'luxon';
import type { Minutes } from '../parts/clock';
import { type FacilityDay, getOffers } from '../schedule/facilityDay';
import type { TimeChoice } from '../schedule/times';

/** "9:30am" */
const write = (time: Minutes) =>
  DateTime.fromMillis(time * 60_000, { zone: 'utc' })
    .toFormat('h:mma')
    .toLowerCase();

/** The start or end times of all free slots, without duplicates. */
function getTimes(day: FacilityDay, edge: 'start' | 'end'): TimeChoice[] {
  const times = new Set(getOffers(day).map((slot) => slot[edge]));
  return Array.from(times, (id) => ({ id, name: write(id) }));
}

export const getStartTimes = (day: FacilityDay): TimeChoice[] => getTimes(day, 'start');

/** Times up to the start are disabled. */
export const getEndTimes = (day: FacilityDay, start: Minutes = -Infinity): TimeChoice[] =>
  getTimes(day, 'end').map((time) => ({ ...time, disabled: time.id <= start }));
