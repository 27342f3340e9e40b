import { DateTime, Settings } from 'luxon';

Settings.defaultLocale = 'en-US';

export type DateInput = Date | string;

/** A date without a time means that calendar day in the phone's own time zone. */
export const toDateTime = (date: DateInput): DateTime =>
  typeof date === 'string' ? DateTime.fromISO(date) : DateTime.fromJSDate(date);

const fromSeconds = (seconds: number) => DateTime.fromSeconds(seconds);
const clockTime = (seconds: number) => fromSeconds(seconds).toFormat('h:mma').toLowerCase();

/** Numbers the days of the calendar, so that the difference of two numbers is in days. */
const countDays = ({ year, month, day }: DateTime) => Date.UTC(year, month - 1, day) / 86_400_000;

function titleOf(date: DateInput, format: string, now = Date.now()): string {
  const day = toDateTime(date);
  if (!day.isValid) return '';
  const daysAgo = countDays(DateTime.fromMillis(now)) - countDays(day);
  return ['Today', 'Yesterday'][daysAgo] ?? day.toFormat(format);
}

/** Years and months are calculated only for older dates, because that is slow in a list and most dates are recent. */
const FEW_DAYS = 28 * 86_400_000;
const shortUnits: ('days' | 'hours' | 'minutes')[] = ['days', 'hours', 'minutes'];

/** "3 hours ago". Never in the future, even if the phone's clock is behind the server's. */
function convertTimeStampToDateString(seconds: number, now: number): string {
  const age = now - seconds * 1000;
  if (age < 45_000) return 'a few seconds ago';
  const unit = age >= 60_000 && age < FEW_DAYS ? shortUnits : undefined;
  return fromSeconds(seconds).toRelative({ base: DateTime.fromMillis(now), unit }) ?? '';
}

// Time stamps are whole seconds.
export const time = {
  getCurrentTs: (): number => Date.now(),
  /** The start of today in the phone's time zone. It changes at midnight, and when the time zone changes. */
  getToday: (now = Date.now()): number => new Date(now).setHours(0, 0, 0, 0),
  convertTimeStampToDateString,
  getDateObjectFromTimeStamp(seconds: number) {
    const moment = fromSeconds(seconds);
    return { date: moment.day, day: moment.toFormat('ccc'), month: moment.toFormat('LLLL') };
  },
  getMonthNameFromTimeStamp: (seconds: number): string => fromSeconds(seconds).toFormat('LLLL'),
  /** "Monday March 1, 2021" */
  getDateString: (seconds: number): string => fromSeconds(seconds).toFormat('cccc LLLL d, yyyy'),
  /** "9:30am" and "1:00pm" */
  getTimeDuration: (from: number, to: number) => ({ from: clockTime(from), to: clockTime(to) }),
  /** For the time of a message in milliseconds: "9:30 AM" if it is from today, otherwise "Mar 1". */
  generateMessageTimeStamp(milliseconds: number, now: number): string {
    const moment = DateTime.fromMillis(milliseconds);
    const isToday = countDays(moment) === countDays(DateTime.fromMillis(now));
    return isToday ? time.getClockTime(milliseconds) : moment.toFormat('LLL d');
  },
  /** "March 1, 2021  @9:30am", from milliseconds. */
  getMessageDate: (milliseconds: number): string =>
    `${DateTime.fromMillis(milliseconds).toFormat('LLLL d, yyyy')}  @${clockTime(milliseconds / 1000)}`,
  /** "9:30 AM", from milliseconds. */
  getClockTime: (milliseconds: number): string => DateTime.fromMillis(milliseconds).toFormat('h:mm a'),
  /** "Today", "Yesterday" or "3/1/21" */
  getDateTitle: (date: DateInput): string => titleOf(date, 'L/d/yy'),
  getDateTitleWithoutYear: (date: DateInput, now?: number): string => titleOf(date, 'L/d', now),
};
