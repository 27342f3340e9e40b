import { usePaymentContext } from '../usePaymentContext';
import { SignUpPromo } from './promos/SignUpPromo';
import { OptedInContainer } from './status/OptedInContainer';

/** Rent that counts for the credit score: how it stands, or what it is for who hasn't signed up yet. */
export default function LevelCreditReporting() {
  const { levelCreditOptInState } = usePaymentContext().creditReportingConfig;
  return levelCreditOptInState ? <OptedInContainer /> : <SignUpPromo />;
}
