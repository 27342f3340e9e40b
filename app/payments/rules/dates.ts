import { DateTime } from 'luxon';
import { type DateInput, toDateTime } from '@core/utils/time';

/** "03/01/2024", or empty without a date. */
export const formatDateMMDDYYYY = (date: string | undefined): string =>
  date ? toDateTime(date).toFormat('MM/dd/yyyy') : '';

/** "3/1/2024", or empty without a date. */
export const formatDateMDYYYY = (date: string): string => (date ? toDateTime(date).toFormat('L/d/yyyy') : '');

/** "1st", "22nd", "13th" */
export function formatDay(day: number): string {
  const isTeen = day % 100 > 10 && day % 100 < 14;
  return day + ((!isTeen && ['th', 'st', 'nd', 'rd'][day % 10]) || 'th');
}

/** In the service's own time zone: "03/1/24 13:05 PM PST". */
export const formatTransactionTime = (date?: DateInput): string =>
  date ? toDateTime(date).setZone('America/Los_Angeles').toFormat('MM/d/yy H:mm a ZZZZ') : '';

/** "at 5:12 PM", and "on 03/01/2024" when that wasn't today. */
export function formatMoment(date: string | undefined): string {
  if (!date) return '';
  const moment = toDateTime(date);
  return moment.toFormat(moment.hasSame(DateTime.now(), 'day') ? "'at' h:mm a" : "'on' MM/dd/yyyy");
}
