import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { usePaymentData } from '../state/usePaymentContext';
import { SignUpPromo } from './promos/SignUpPromo';
import { OptedIn } from './status/OptedIn';

/** The status of credit reporting, or a promotion for residents who haven't signed up. */
export default function LevelCreditReporting() {
  return (
    <WhenLoaded
      answer={usePaymentData('creditReportingConfig')}
      failure="Credit reporting could not be loaded."
    >
      {(config) => (config.levelCreditOptInState ? <OptedIn config={config} /> : <SignUpPromo />)}
    </WhenLoaded>
  );
}
