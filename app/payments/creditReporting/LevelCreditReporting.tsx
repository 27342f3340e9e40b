import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { usePaymentData } from '../state/usePaymentContext';
import { SignUpPromo } from './promos/SignUpPromo';
import { OptedInContainer } from './status/OptedInContainer';

/** Rent that counts for the credit score: how it stands, or what it is for who hasn't signed up yet. */
export default function LevelCreditReporting() {
  return (
    <WhenLoaded
      answer={usePaymentData('creditReportingConfig')}
      failure="Credit reporting could not be loaded."
    >
      {(config) => (config.levelCreditOptInState ? <OptedInContainer config={config} /> : <SignUpPromo />)}
    </WhenLoaded>
  );
}
