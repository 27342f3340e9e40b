import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { PaymentsParams } from '../routes';
import { usePaymentContext } from '../usePaymentContext';
import { LevelCreditOptIn } from './optIn/LevelCreditOptIn';
import { PropertyOptIn } from './optIn/PropertyOptIn';

type Props = NativeStackScreenProps<PaymentsParams, 'OptIn'>;

/** Signs a resident up for credit reporting: with LevelCredit, or where it isn't offered with the property itself. */
export default function OptInContainer({ navigation, route: { params } }: Props) {
  const { creditReportingConfig: config } = usePaymentContext();

  /** The form is gone then: nobody comes back to it. */
  function goOn() {
    if (params?.redirectScreen) navigation.replace(params.redirectScreen, { justOptedIn: true });
    else navigation.popTo('LevelCreditReporting');
  }
  return config.levelCreditEligible ? (
    <LevelCreditOptIn config={config} onDone={goOn} />
  ) : (
    <PropertyOptIn config={config} onDone={() => navigation.goBack()} />
  );
}
