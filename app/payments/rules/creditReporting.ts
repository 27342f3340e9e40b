import type { CreditReportingConfig, LookBackMonth, ReportedMonth } from '@core/api/types';

/** The advert on the payments home. */
export function getCreditReportingAdType(config: CreditReportingConfig = {}) {
  const { lookBackEligible, levelCreditEligible, optedIn, levelCreditOptInState } = config;
  if (lookBackEligible) return 'compactLookback';
  if (!levelCreditEligible || optedIn || levelCreditOptInState === 'inactive') return 'noContent';
  return getLevelCreditOptedIn(config) ? 'compactOptedIn' : 'compactOptedOut';
}

export const getLevelCreditOptedIn = ({ levelCreditOptInState }: CreditReportingConfig = {}): boolean =>
  levelCreditOptInState === 'active';

export const getHasPurchasedLookBack = ({ purchaseDetails }: CreditReportingConfig = {}): boolean =>
  !!purchaseDetails?.purchaseDate;

/** Whether the look-back was bought and isn't offered again. */
export const getIsInLookBack = (config: CreditReportingConfig = {}): boolean =>
  getHasPurchasedLookBack(config) && !config.lookBackEligible;

/** Twelve flags for each year, from the first reported month's year to the current one. */
export type MonthGrid = Record<string, boolean[]>;

function createMonthGrid(dates: readonly string[]): MonthGrid {
  const marked = new Set(dates.map((date) => date.slice(0, 7)));
  const thisYear = new Date().getFullYear();
  const first = Math.min(thisYear, ...dates.map((date) => Number(date.slice(0, 4))));
  const years = Array.from({ length: thisYear - first + 1 }, (_, index) => String(first + index));
  const isMarked = (year: string, month: number) => marked.has(`${year}-${String(month).padStart(2, '0')}`);
  return Object.fromEntries(
    years.map((year) => [year, Array.from({ length: 12 }, (_, index) => isMarked(year, index + 1))]),
  );
}

export const getReportedLevelCreditMonths = (transactions: readonly ReportedMonth[] = []): MonthGrid =>
  createMonthGrid(transactions.map(({ updated_at }) => updated_at));
export const getLookBackMonths = (transactions: readonly LookBackMonth[] = []): MonthGrid =>
  createMonthGrid(transactions.map(({ trans_date }) => trans_date));

export const countMonths = (grid: MonthGrid = {}): number =>
  Object.values(grid).flat().filter(Boolean).length;
