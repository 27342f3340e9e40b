import { navigation } from '@core/services/navigation';
import { CreditReportingAd } from '../../creditReporting/adverts/CreditReportingAd';
import type { AdType } from '../../creditReporting/adverts/adTypes';
import { getCreditReportingAdType } from '../../rules/creditReporting';
import { usePaymentContext } from '../../state/usePaymentContext';

type Props = {
  /** Defaults to the one that suits the resident. */
  type?: AdType;
  accentColor?: string;
};

export function CreditReportingPaymentAd({ type, accentColor }: Props) {
  const { creditReportingConfig } = usePaymentContext();
  return (
    <CreditReportingAd
      type={type ?? getCreditReportingAdType(creditReportingConfig)}
      accentColor={accentColor}
      onAdPress={() => navigation.navigate('LevelCreditReporting')}
      onLookBackPress={() => navigation.navigate('LevelCreditLookBack')}
    />
  );
}
