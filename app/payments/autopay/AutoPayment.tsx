import { useRef } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useAppStore } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';
import { FlexPayReminder } from '../flexRent/FlexPayReminder';
import type { PaymentsParams } from '../routes';
import { getAllPaymentFields } from '../rules/balance';
import { getKnownAutopays } from '../state/known';
import { getPayments } from '../state/selectors';
import { useOpened, usePaymentContext } from '../state/usePaymentContext';
import { OpeningWizard } from '../parts/wizard/loading';
import { useStart } from '../parts/wizard/useStart';
import { AutopaySteps } from './AutopaySteps';
import { NoAutopay } from './NoAutopay';
import { startWizard, wizardMove, wizardReducer } from './wizard';

export default function AutoPayment({ route }: NativeStackScreenProps<PaymentsParams, 'AutoPayment'>) {
  return (
    <FlexPayReminder
      title={appMessages.flexPayAutopayReminder}
      btnText={appMessages.flexPayAutopayReminderBtnTxt}
    >
      <OpenAutopay step={route.params?.step} />
    </FlexPayReminder>
  );
}

/** Starts the wizard, unless the property allows no autopay. */
function OpenAutopay({ step }: { step?: number }) {
  const opened = useOpened(getKnownAutopays);
  const { data, ...answer } = useFirstPage(step);
  const { start, key } = useStart('autopay', data?.wizard);
  if (start) return <AutopaySteps key={key} start={start} opened={opened} />;
  return data ? <NoAutopay /> : <OpeningWizard answer={answer} />;
}

/** Fetches what the first page needs. Without the autopay rules the wizard can't start. */
function useFirstPage(step?: number) {
  const { getState } = useAppStore();
  const { fetchInitialAP } = usePaymentContext();
  const isOpen = useRef(false); // from then on a failure changes nothing on the pages
  return useServerData(async () => {
    const charges = getAllPaymentFields(getPayments(getState()).balanceDetail);
    const explain = isOpen.current ? undefined : appMessages.failedToInitiateAutopaySetup;
    const found = await fetchInitialAP(charges, explain);
    if (!found) return undefined;
    isOpen.current = true;
    const wizard = startWizard(getPayments(getState()), step);
    return { wizard: wizard && wizardReducer(wizard, wizardMove.saveFound(charges, found)) };
  });
}
