import { DateTime } from 'luxon';
import { type Day, getMonthCells, shiftMonth } from '@core/utils/days';
import { appMessages } from '@/vocabulary/appMessages';
import type { Frequency, Schedule } from '../rules/inputs';

/** When an autopay runs, as it is being entered. */
export type Timing = {
  frequency: Frequency;
  firstDay?: Day;
  isIndefinite: boolean;
  /** "03/2027", or the beginning of it. */
  lastMonth: string;
};

export const frequencies: readonly Frequency[] = ['monthly', 'quarterly', 'biannually', 'annually'];

const isDay = (day: number) => day >= 1 && day <= 31;

/** Days of the month on which the property lets autopays run. From the 25th to the 5th leads over the month's end. */
export function getAllowedDays({ startDay = 0, endDay = 0 }: { startDay?: number; endDay?: number } = {}) {
  if (!isDay(startDay) || !isDay(endDay)) return [];
  const days = Array.from({ length: 31 }, (_, index) => index + 1);
  return days.filter((day) =>
    startDay > endDay ? day >= startDay || day <= endDay : day >= startDay && day <= endDay,
  );
}

/** In the last month the autopay runs on its usual day, or where the month is too short, on the last one. */
function getLastDay(lastMonth: string, firstDay: Day): Day | undefined {
  const [, month, year] = /^(0[1-9]|1[0-2])\/(\d{4})$/.exec(lastMonth) ?? [];
  const last = `${year}-${month}`;
  if (!month || last < shiftMonth(firstDay.slice(0, 7), 1)) return undefined;
  const usual = `${last}-${firstDay.slice(8)}`;
  return getMonthCells(last).findLast((day) => day && day <= usual);
}

export const getToday = (): Day => DateTime.now().toISODate();

/** The schedule, or what is wrong with it. With `today` also whether its first day is still to come. */
export function judgeTiming(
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
