import { os } from '@core/platform/os';
import { object } from '@core/utils/object';
import { string } from '@core/utils/string';
import { type DateInput, toDateTime } from '@core/utils/time';

/** "9 am", "9:05 am". Amenities write clock times as numbers: 905 is 09:05, 2400 is midnight at the end of the day. */
function formatMilitaryTime(time: number): string {
  const minutes = time % 100;
  const hours = (time - minutes) / 100;
  const suffix = hours < 12 || hours >= 24 ? 'am' : 'pm';
  return `${hours % 12 || 12}${minutes ? `:${String(minutes).padStart(2, '0')}` : ''} ${suffix}`;
}

/** "45 minutes", "1 hour", "1.5 hours"; not in the plural: "a 45 minute reservation". */
function getFriendlyDurationString(minutes: number, plural = true): string {
  if (minutes === 60) return '1 hour';
  const [amount, unit] = minutes < 60 ? [minutes, 'minute'] : [Number((minutes / 60).toFixed(2)), 'hour'];
  return `${amount} ${unit}${plural ? 's' : ''}`;
}

function getTimeBasedGreeting(now: number): 'Morning' | 'Afternoon' | 'Evening' {
  const hour = new Date(now).getHours();
  if (hour < 12) return 'Morning';
  return hour < 19 ? 'Afternoon' : 'Evening';
}

const lowerCaseFirstLetter = <Value>(value: Value) =>
  string.isString(value) ? value.charAt(0).toLowerCase() + value.slice(1) : value;

export const commonHelpers = {
  capitalizeFirstLetter: string.capitalizeFirstLetter,
  /** What the resident calls a device: "1a2b_Living Room" is stored for "Living Room". */
  getName: (stored?: string | null): string => (stored ?? '').replace(/^[^_]*_/, ''),
  getLatestMessageTs: (messages: readonly { createdAt: number }[]): number =>
    messages.reduce((latest, { createdAt }) => Math.max(latest, createdAt), 0),
  getOs: () => os,
  /** True for every falsy value, but not for an empty list or record. */
  isEmpty: (value: unknown): boolean => !value,
  isString: string.isString,
  isObject: object.isRecord,
  /** "9:05 AM" on the phone's clock */
  formatDateToTimeAMPM: (date: DateInput): string => toDateTime(date).toFormat('h:mm a'),
  formatMilitaryTime,
  getFriendlyDurationString,
  getTimeBasedGreeting,
  toLowerCaseWords: (text: unknown): string =>
    string.isString(text)
      ? text.replace(/\w\S*/g, (word) => word.charAt(0).toLowerCase() + word.slice(1))
      : '',
  lowerCaseFirstLetter,
};
