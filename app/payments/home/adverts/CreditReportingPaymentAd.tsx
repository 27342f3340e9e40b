import { navigation } from '@core/services/navigation';
import { CreditReportingAd } from '../../creditReporting/adverts/CreditReportingAd';
import type { AdType } from '../../creditReporting/adverts/adTypes';
import { getCreditReportingAdType } from '../../rules/creditReporting';
import { usePayments } from '../../state/usePaymentContext';

type Props = {
  /** Defaults to the advert that suits the resident. */
  type?: AdType;
  accentColor?: string;
};

export function CreditReportingPaymentAd({ type, accentColor }: Props) {
  const config = usePayments(({ creditReportingConfig }) => creditReportingConfig);
  return (
    <CreditReportingAd
      type={type ?? getCreditReportingAdType(config)}
      accentColor={accentColor}
      onAdPress={() => navigation.navigate('LevelCreditReporting')}
      onLookBackPress={() => navigation.navigate('LevelCreditLookBack')}
    />
  );
}
