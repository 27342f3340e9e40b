import { getShowFlexPayAd } from '../../rules/flexRent';
import { usePaymentContext } from '../../state/usePaymentContext';
import { CreditReportingPaymentAd } from './CreditReportingPaymentAd';
import { FlexPayAd } from './FlexPayAd';

/** Flexible Rent for residents who can join it, otherwise credit reporting. */
export function PaymentAd({ accentColor }: { accentColor?: string }) {
  const Ad = getShowFlexPayAd(usePaymentContext()) ? FlexPayAd : CreditReportingPaymentAd;
  return <Ad accentColor={accentColor} />;
}
