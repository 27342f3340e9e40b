import { DateTime } from 'luxon';
import type { AmenityRequest } from '@core/api/types';

const day = (moment: DateTime) => moment.toFormat('L/d/yy');
const clockTime = (moment: DateTime) => moment.toFormat('h:mm a').toLowerCase();

/** "3/5/25 2:30 pm" */
export const writeMoment = (moment: DateTime) => `${day(moment)} ${clockTime(moment)}`;

type Wish = { start?: Date; end?: Date; notes: string };

/** Leaves out empty fields. */
export function createRequest({ start, end, notes }: Wish): AmenityRequest {
  const from = start && DateTime.fromJSDate(start);
  const to = end && DateTime.fromJSDate(end);
  return {
    ...(notes && { description: notes }),
    ...(from && { start_date: day(from), start_time: clockTime(from) }),
    ...(to && { end_date: day(to), end_time: clockTime(to) }),
  };
}
