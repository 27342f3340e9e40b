import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import type { PaymentsParams } from '../routes';
import { usePaymentData } from '../state/usePaymentContext';
import { LevelCreditOptIn } from './optIn/LevelCreditOptIn';
import { PropertyOptIn } from './optIn/PropertyOptIn';

type Props = NativeStackScreenProps<PaymentsParams, 'OptIn'>;

/** Signs a resident up for credit reporting: with LevelCredit, or where it isn't offered with the property itself. */
export default function OptInContainer({ navigation, route: { params } }: Props) {
  /** The form is gone then: nobody comes back to it. */
  function goOn() {
    if (params?.redirectScreen) navigation.replace(params.redirectScreen, { justOptedIn: true });
    else navigation.popTo('LevelCreditReporting');
  }
  return (
    <WhenLoaded
      answer={usePaymentData('creditReportingConfig')}
      failure="Credit reporting could not be loaded."
    >
      {(config) =>
        config.levelCreditEligible ? (
          <LevelCreditOptIn config={config} onDone={goOn} />
        ) : (
          <PropertyOptIn config={config} onDone={() => navigation.goBack()} />
        )
      }
    </WhenLoaded>
  );
}
