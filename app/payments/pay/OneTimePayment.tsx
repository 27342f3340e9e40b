import { useEffect, useState } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { PaymentField } from '@core/api/types';
import { useAppStore } from '@/store/hooks';
import type { Kept } from '@/store/unanswered/sendOnce';
import { appMessages } from '@/vocabulary/appMessages';
import { FlexPayReminder } from '../flexRent/FlexPayReminder';
import type { PaymentsParams } from '../routes';
import { getKnownPayments, getPayments } from '../state/selectors';
import { useKnown, usePaymentContext } from '../state/usePaymentContext';
import { OpeningWizard } from '../parts/wizard/loading';
import { PaymentSteps } from './PaymentSteps';
import { getPaidFields, startWizard, type Wizard, wizardMove, wizardReducer } from './wizard';

type Start = { isEditingAmountOwed: boolean; entered?: readonly PaymentField[] };

type Props = NativeStackScreenProps<PaymentsParams, 'OneTimePayment'>;

export default function OneTimePayment({ route }: Props) {
  return (
    <FlexPayReminder title={appMessages.flexPayOtpReminder} btnText={appMessages.flexPayOtpReminderBtnTxt}>
      <OpenPayment {...route.params} />
    </FlexPayReminder>
  );
}

/** Starts the wizard. It starts again, with the same amounts, when the fraud checks have refused a payment. */
function OpenPayment({ isEditingAmountOwed = false }: NonNullable<Props['route']['params']>) {
  const [start, setStart] = useState<Start>({ isEditingAmountOwed });
  const first = useFirstPage(start);
  return first ? (
    <PaymentSteps
      start={first.wizard}
      known={first.known}
      onRefuse={(entered) => setStart({ isEditingAmountOwed: false, entered })}
    />
  ) : (
    <OpeningWizard />
  );
}

type FirstPage = { start: Start; wizard: Wizard; known?: readonly Kept[] };

/** Fetches what the first page needs. The wizard opens with whatever could be fetched. */
function useFirstPage(start: Start): FirstPage | undefined {
  const { getState } = useAppStore();
  const { fetchInitOTP } = usePaymentContext();
  const known = useKnown(getKnownPayments);
  const [found, setFound] = useState<FirstPage>();

  useEffect(() => {
    let isCurrent = true;
    const open = () => startWizard({ balance: getPayments(getState()).balanceDetail, ...start });
    const fields = getPaidFields(open());
    void fetchInitOTP(fields).then((answers) => {
      if (!isCurrent || !answers) return;
      const wizard = wizardReducer(open(), wizardMove.saveFound(fields, answers));
      setFound({ start, wizard, known: known ?? getKnownPayments(getPayments(getState())) });
    });
    return () => {
      isCurrent = false;
    };
  }, [start, getState, fetchInitOTP, known]);

  return found?.start === start ? found : undefined;
}
