import { useEffect, useEffectEvent, useState } from 'react';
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
  useNews(refetch, reported.hasFailed || lookBack.hasFailed);
  const onVisit = useEffectEvent(refetch);
  useEffect(() => onVisit(), [hasPurchasedLookBack]);

  // The look-back changes the whole page, so the months wait for its first answer, but not for later ones.
  const [isAnswered, setAnswered] = useState(false);
  if (!isAnswered && (lookBack.data || lookBack.hasFailed)) setAnswered(true);
  const data =
    reported.data && isAnswered
      ? {
          reported: getReportedLevelCreditMonths(reported.data),
          lookBack: lookBack.data && getLookBackMonths(lookBack.data),
        }
      : undefined;
  return { data, hasFailed: reported.hasFailed, refetch };
}
