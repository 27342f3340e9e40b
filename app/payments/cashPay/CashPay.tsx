import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { usePaymentData } from '../state/usePaymentContext';
import { AllowCashPay } from './AllowCashPay';
import { CashPayDisabled } from './CashPayDisabled';
import { CashPayTutorial } from './CashPayTutorial';
import { useTutorial } from './useTutorial';

/** Rent can be paid in cash at many stores. The app shows what the resident and the store need for it. */
export default function CashPay() {
  const answer = usePaymentData('cashPayConfig');
  const tutorial = useTutorial(answer.data?.allowCashPay);
  return (
    <>
      <WhenLoaded answer={answer} failure="Cash Pay could not be loaded.">
        {(config) =>
          config.allowCashPay ? (
            <AllowCashPay config={config} onHelpPress={tutorial.show} />
          ) : (
            <CashPayDisabled />
          )
        }
      </WhenLoaded>
      <CashPayTutorial show={tutorial.isShown} onHide={tutorial.hide} />
    </>
  );
}
