import { useEffect } from 'react';
import type { CreditReportingConfig } from '@core/api/types';
import { useServerAction } from '@/store/hooks/server';
import {
  countMonths,
  getHasPurchasedLookBack,
  getLookBackMonths,
  getReportedLevelCreditMonths,
} from '../../rules/creditReporting';
import { usePaymentContext } from '../../state/usePaymentContext';
import { OptedIn } from './OptedIn';

export function OptedInContainer({ config }: { config: CreditReportingConfig }) {
  const context = usePaymentContext();
  const { fetchReportedLevelCreditTrans, fetchLookBackTrans } = context;
  const hasPurchasedLookBack = getHasPurchasedLookBack(config);
  useEffect(() => {
    void fetchReportedLevelCreditTrans();
    void fetchLookBackTrans();
  }, [hasPurchasedLookBack, fetchReportedLevelCreditTrans, fetchLookBackTrans]);

  const [optOut] = useServerAction(context.creditReportingOptOut);
  const [reactivate] = useServerAction(context.creditReportingReactivate);
  const reportedLCData = getReportedLevelCreditMonths(context.reportedLevelCreditTrans);
  const lookBackData = getLookBackMonths(context.lookBackTrans);
  return (
    <OptedIn
      isActive={config.levelCreditOptInState === 'active'}
      reportedLCData={reportedLCData}
      lookBackData={lookBackData}
      totalLCMonths={countMonths(reportedLCData)}
      totalLookBackMonths={countMonths(lookBackData)}
      hasPurchasedLookBack={hasPurchasedLookBack}
      lookBackEligible={config.lookBackEligible ?? false}
      lookbackPurchaseDetails={config.purchaseDetails ?? {}}
      creditReportingDetails={config.creditReportingDetails ?? {}}
      creditReportingOptOut={optOut}
      creditReportingReactivate={reactivate}
    />
  );
}
