import { Image } from 'react-native';
import { Info } from '@/components/cards/Info';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { propertyInfoSelector } from '@/store/propertyInfo/selectors';
import { setupSelector } from '@/store/setup/selectors';
import { appStyles } from '@/theme';
import { getHomeDisclaimerMemo } from '../rules/balance';
import { usePayments } from '../state/usePaymentContext';
import { PaymentActions } from './actions/PaymentActions';
import { HomeFrame } from './HomeFrame';
import { Offers } from './Offers';
import { OnceAllIsRead } from './OnceAllIsRead';
import { PaymentSummary } from './summary/PaymentSummary';

/**
 * The first screen of payment-only residents. It shows the property's details too, even where it accepts no payments.
 */
export function PaymentsTabHome() {
  const hasAccount = useAppSelector(setupSelector.isPayment2_0);
  const memo = usePayments(getHomeDisclaimerMemo);
  const name = useAppSelector(authSelector.getUserName);
  const property = useAppSelector(propertyInfoSelector.getPropertyBasicInfo);
  const staff = useAppSelector(propertyInfoSelector.getPropertyStaff);
  const info = <Info property={property} staff={staff} paymentSummaryMemo={memo} />;
  return (
    <HomeFrame>
      {appStyles.theme.isDefault() && (
        <Image
          source={require('@/assets/images/property_intro.png')}
          resizeMode="cover"
          style={styles.picture}
          aria-hidden
        />
      )}
      {hasAccount ? (
        <>
          <PaymentSummary name={name} />
          <OnceAllIsRead>
            <Offers />
            <PaymentActions />
            {info}
          </OnceAllIsRead>
        </>
      ) : (
        info
      )}
    </HomeFrame>
  );
}

const styles = { picture: { width: '100%', height: 0.16 * appStyles.dimension.fullHeight } } as const;
