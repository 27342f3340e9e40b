import { DateTime } from 'luxon';
import { type Day, getMonthCells, shiftMonth } from '@core/utils/days';
import { appMessages } from '@/vocabulary/appMessages';
import type { Frequency, Schedule } from '../rules/inputs';

/** The values of the page on which the resident chooses when the autopay runs. */
export type Timing = {
  frequency: Frequency;
  firstDay?: Day;
  isIndefinite: boolean;
  /** "03/2027", possibly incomplete. */
  lastMonth: string;
};

export const frequencies: readonly Frequency[] = ['monthly', 'quarterly', 'biannually', 'annually'];

const isDay = (day: number) => day >= 1 && day <= 31;

/** The days of the month on which autopays may run. A range may include the month's end: from the 25th to the 5th. */
export function getAllowedDays({ startDay = 0, endDay = 0 }: { startDay?: number; endDay?: number } = {}) {
  if (!isDay(startDay) || !isDay(endDay)) return [];
  const days = Array.from({ length: 31 }, (_, index) => index + 1);
  return days.filter((day) =>
    startDay > endDay ? day >= startDay || day <= endDay : day >= startDay && day <= endDay,
  );
}

/** The usual day in the last month, or that month's last day when it is shorter. */
function getLastDay(lastMonth: string, firstDay: Day): Day | undefined {
  const [, month, year] = /^(0[1-9]|1[0-2])\/(\d{4})$/.exec(lastMonth) ?? [];
  const last = `${year}-${month}`;
  if (!month || last < shiftMonth(firstDay.slice(0, 7), 1)) return undefined;
  const usual = `${last}-${firstDay.slice(8)}`;
  return getMonthCells(last).findLast((day) => day && day <= usual);
}

export const getToday = (): Day => DateTime.now().toISODate();

/** Returns the schedule, or a message about the first wrong entry. With `today`, the first day has to be later. */
export function checkTiming(
  { frequency, firstDay, isIndefinite, lastMonth }: Timing,
  today: Day = '',
): { schedule: Schedule } | { fault: string } {
  if (!firstDay) return { fault: appMessages.emptyFirstPaymentDate };
  if (firstDay <= today) return { fault: appMessages.pastFirstPaymentDate };
  if (isIndefinite) return { schedule: { frequency, firstDay } };
  const lastDay = getLastDay(lastMonth, firstDay);
  return lastDay
    ? { schedule: { frequency, firstDay, lastDay } }
    : { fault: appMessages.invalidLastPaymentDate };
}
