import { useState } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useAppStore } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';
import { FlexPayReminder } from '../flexRent/FlexPayReminder';
import type { PaymentsParams } from '../routes';
import type { Charge } from '../rules/balance';
import { getKnownPayments } from '../state/known';
import { getPayments } from '../state/selectors';
import { useOpened, usePaymentContext } from '../state/usePaymentContext';
import { OpeningWizard } from '../parts/wizard/loading';
import { useStart } from '../parts/wizard/useStart';
import { PaymentSteps } from './PaymentSteps';
import { getPaidFields, startWizard, wizardMove, wizardReducer } from './wizard';

type Start = { isEditingAmountOwed: boolean; entered?: readonly Charge[] };

type Props = NativeStackScreenProps<PaymentsParams, 'OneTimePayment'>;

export default function OneTimePayment({ route }: Props) {
  const { isEditingAmountOwed = false } = route.params ?? {};
  const [start, setStart] = useState<Start & { attempt: number }>({ attempt: 1, isEditingAmountOwed });
  return (
    <FlexPayReminder title={appMessages.flexPayOtpReminder} btnText={appMessages.flexPayOtpReminderBtnTxt}>
      <OpenPayment
        key={start.attempt}
        {...start}
        onRefuse={(entered) => setStart({ attempt: start.attempt + 1, isEditingAmountOwed: false, entered })}
      />
    </FlexPayReminder>
  );
}

type OpenProps = Start & {
  /** The fraud checks refused the payment: the wizard starts again, with the same amounts. */
  onRefuse: (entered: readonly Charge[]) => void;
};

function OpenPayment({ onRefuse, ...begin }: OpenProps) {
  const opened = useOpened(getKnownPayments, 'payment');
  const { data, ...answer } = useFirstPage(begin);
  const { start, key } = useStart('payment', data);
  if (!start) return <OpeningWizard answer={answer} />;
  return <PaymentSteps key={key} start={start} opened={opened} onRefuse={onRefuse} />;
}

/** Fetches what the first page needs. The wizard opens with whatever could be fetched. */
function useFirstPage(begin: Start) {
  const { getState } = useAppStore();
  const { fetchInitOTP } = usePaymentContext();
  return useServerData(async () => {
    const open = () => startWizard({ balance: getPayments(getState()).balanceDetail, ...begin });
    const fields = getPaidFields(open());
    const found = await fetchInitOTP(fields);
    return found && wizardReducer(open(), wizardMove.saveFound(fields, found));
  });
}
