import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import type { PaymentsParams } from '../routes';
import { usePaymentData } from '../state/usePaymentContext';
import { LevelCreditOptIn } from './optIn/LevelCreditOptIn';
import { PropertyOptIn } from './optIn/PropertyOptIn';

type Props = NativeStackScreenProps<PaymentsParams, 'OptIn'>;

/** Signs up for credit reporting: with LevelCredit, or with the property itself where LevelCredit isn't offered. */
export default function OptInContainer({ navigation, route: { params } }: Props) {
  /** Removes the form from the stack, so that "back" doesn't lead to it. */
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
