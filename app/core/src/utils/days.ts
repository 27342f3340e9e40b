/** A calendar day as "YYYY-MM-DD": it has no time zone, and compares as text. */
export type Day = string;

const twoDigits = (value: number) => String(value).padStart(2, '0');

export const toDay = (date: Date): Day =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** The start of the day in the phone's time zone. */
export const toDate = (day: Day): Date => {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(year, month - 1, date);
};

const ONE_DAY = 24 * 60 * 60_000;

// Both calculate in UTC, where all days have the same length.
export const daysBetween = (first: Day, last: Day): number =>
  (Date.parse(last) - Date.parse(first)) / ONE_DAY;
export const addDays = (day: Day, days: number): Day =>
  new Date(Date.parse(day) + days * ONE_DAY).toISOString().slice(0, 10);

/** Several days in a row. `last` is absent until the resident has chosen it. */
export type DayRange = { first?: Day; last?: Day };

/** Undefined outside of the range, and as long as it doesn't have two different days. */
export function getPlaceInRange(day: Day, { first, last }: DayRange) {
  if (!first || !last || first === last || day < first || day > last) return undefined;
  return day === first ? 'first' : day === last ? 'last' : 'between';
}

export type DayLimits = {
  minimumDay?: Day;
  maximumDay?: Day;
  /** Days of the month, 1 to 31. Without the list all are allowed. */
  allowedDays?: readonly number[];
  disabledDays?: readonly number[];
};

export function isRefused(
  day: Day,
  { minimumDay, maximumDay, allowedDays, disabledDays }: DayLimits,
): boolean {
  const dayOfMonth = Number(day.slice(8));
  return (
    (!!minimumDay && day < minimumDay) ||
    (!!maximumDay && day > maximumDay) ||
    (!!allowedDays && !allowedDays.includes(dayOfMonth)) ||
    !!disabledDays?.includes(dayOfMonth)
  );
}

/** The days of a month ("YYYY-MM") for a calendar whose weeks begin on Sunday. The first week begins with blanks. */
export function getMonthCells(month: string): (Day | undefined)[] {
  const first = toDate(`${month}-01`);
  const length = new Date(first.getFullYear(), first.getMonth() + 1, 0).getDate();
  const blanks = Array.from({ length: first.getDay() }, () => undefined);
  return [...blanks, ...Array.from({ length }, (_, index) => `${month}-${twoDigits(index + 1)}`)];
}

export function shiftMonth(month: string, by: number): string {
  const first = toDate(`${month}-01`);
  return toDay(new Date(first.getFullYear(), first.getMonth() + by, 1)).slice(0, 7);
}
