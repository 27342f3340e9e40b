import { getShowFlexPayAd } from '../../rules/flexRent';
import { usePayments } from '../../state/usePaymentContext';
import { CreditReportingPaymentAd } from './CreditReportingPaymentAd';
import { FlexPayAd } from './FlexPayAd';

/** Flexible Rent for residents who can join it, otherwise credit reporting. */
export function PaymentAd({ accentColor }: { accentColor?: string }) {
  const Ad = usePayments(getShowFlexPayAd) ? FlexPayAd : CreditReportingPaymentAd;
  return <Ad accentColor={accentColor} />;
}
