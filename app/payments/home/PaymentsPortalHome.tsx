import { Info } from '@/components/cards/Info';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { getHomeDisclaimerMemo } from '../rules/balance';
import { usePayments } from '../state/usePaymentContext';
import { PaymentActions } from './actions/PaymentActions';
import { HomeFrame } from './HomeFrame';
import { Offers } from './Offers';
import { OnceAllIsRead } from './OnceAllIsRead';
import { PaymentSummary } from './summary/PaymentSummary';

/** The home for residents who come from the property's portal, which shows the property's details already. */
export function PaymentsPortalHome() {
  const hasAccount = useAppSelector(setupSelector.isPayment2_0);
  const memo = usePayments(getHomeDisclaimerMemo);
  // The portal doesn't lead here in this case, but a link may.
  if (!hasAccount) return <EmptyBackgroundWithMessage message={appMessages.noPaymentAccess} />;
  return (
    <HomeFrame>
      <PaymentSummary />
      <OnceAllIsRead>
        <Offers />
        <PaymentActions />
        {!!memo && <Info paymentSummaryMemo={memo} />}
      </OnceAllIsRead>
    </HomeFrame>
  );
}
