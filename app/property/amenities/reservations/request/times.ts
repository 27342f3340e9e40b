import { DateTime } from 'luxon';
import type { Minutes } from '../clock';
import { type FacilityDay, isOffered, timeHasPassed } from '../schedule/facilityDay';
import type { TimeChoice } from '../schedule/times';

/** "9:30am" */
const write = (time: Minutes) =>
  DateTime.fromMillis(time * 60_000, { zone: 'utc' })
    .toFormat('h:mma')
    .toLowerCase();

/** When the slots that can be had start or end, each time once. */
function getTimes({ slots }: FacilityDay, edge: 'start' | 'end'): Minutes[] {
  return [...new Set(slots.filter(isOffered).map((slot) => slot[edge]))];
}

export const getStartTimes = (day: FacilityDay): TimeChoice[] =>
  getTimes(day, 'start').map((id) => ({ id, name: write(id), disabled: timeHasPassed(day, id) }));

/** Those before the start can't be chosen. */
export const getEndTimes = (day: FacilityDay, start: Minutes | undefined): TimeChoice[] =>
  getTimes(day, 'end').map((id) => ({
    id,
    name: write(id),
    disabled: timeHasPassed(day, id) || (start !== undefined && id <= start),
  }));
