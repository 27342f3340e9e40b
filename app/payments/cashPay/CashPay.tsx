import { usePaymentContext } from '../usePaymentContext';
import { AllowCashPay } from './AllowCashPay';
import { CashPayDisabled } from './CashPayDisabled';
import { CashPayTutorial } from './CashPayTutorial';
import { useTutorial } from './useTutorial';

/** Rent can be paid in cash at many stores. The app shows what the resident and the store need for it. */
export default function CashPay() {
  const { allowCashPay = false } = usePaymentContext().cashPayConfig;
  const tutorial = useTutorial(allowCashPay);
  return (
    <>
      {allowCashPay ? <AllowCashPay onHelpPress={tutorial.show} /> : <CashPayDisabled />}
      <CashPayTutorial show={tutorial.isShown} onHide={tutorial.hide} />
    </>
  );
}
