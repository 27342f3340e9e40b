import { useEffect, useEffectEvent } from 'react';
import { type ServerData, useNews } from '@/store/hooks/server';
import { getLookBackMonths, getReportedLevelCreditMonths, type MonthGrid } from '../../rules/creditReporting';
import { usePaymentData } from '../../state/usePaymentContext';

/** The months whose rent was reported: when it was paid, or later by a look-back, unless that can't be read. */
export type ReportedMonths = { reported: MonthGrid; lookBack?: MonthGrid };

/** Reads the months at each visit, and again after a look-back was bought. */
export function useReportedMonths(hasPurchasedLookBack: boolean): ServerData<ReportedMonths> {
  const reported = usePaymentData('reportedLevelCreditTrans');
  const lookBack = usePaymentData('lookBackTrans');
  function refetch() {
    reported.refetch();
    lookBack.refetch();
  }
  const hasFailed = reported.hasFailed || lookBack.hasFailed;
  useNews(refetch, hasFailed);
  const onVisit = useEffectEvent(refetch);
  useEffect(() => onVisit(), [hasPurchasedLookBack]);

  const isLookBackSettled = lookBack.data || lookBack.hasFailed; // it changes the whole page
  const data =
    reported.data && isLookBackSettled
      ? {
          reported: getReportedLevelCreditMonths(reported.data),
          lookBack: lookBack.data && getLookBackMonths(lookBack.data),
        }
      : undefined;
  return { data, hasFailed, refetch };
}
