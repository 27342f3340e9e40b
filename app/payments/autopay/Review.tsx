import { type Dispatch, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { DateTime } from 'luxon';
import type { PaymentMethod } from '@core/api/types';
import { os } from '@core/platform/os';
import { tracker } from '@core/services/tracker';
import { useBack } from '@core/views/overlays/useBack';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { messageAction } from '@/store/message/actions';
import { profileSelector } from '@/store/profile/selectors';
import type { Kept } from '@/store/unanswered/sendOnce';
import { autoFlows } from '@/vocabulary/appConstants';
import type { PaymentsParams } from '../routes';
import { formatDateMMDDYYYY } from '../rules/dates';
import { getPaymentAccountData, getPaymentAmountData } from '../rules/details';
import {
  generateCreateFAPInput,
  generateCreateVAPInput,
  generateSchedule,
  getIsKnown,
} from '../rules/inputs';
import { displayMoney, getSelectedFees, usd } from '../rules/money';
import { usePaymentContext } from '../state/usePaymentContext';
import { getFeeRow, PaymentDetailsList } from '../parts/PaymentDetailsList';
import { ReviewPage } from '../parts/wizard/ReviewPage';
import type { HeaderRight } from '../parts/ScrollViewWithAnimatedHeader';
import { getToday, checkTiming } from './schedule';
import { getFees, type Terms, type Wizard, type WizardMove, wizardMove } from './wizard';

type Props = {
  wizard: Wizard;
  move: Dispatch<WizardMove>;
  terms: Terms;
  refreshTerms: () => void;
  /** The autopays that there were when the wizard was opened. */
  known?: readonly Kept[];
  /** The resident may change the amounts. */
  isEditable: boolean;
  headerRight: HeaderRight;
  onBack: () => void;
};

/** The summary of the autopay, with the button that schedules it. */
export function Review(props: Props) {
  const { wizard, move, terms, refreshTerms, known, isEditable, headerRight, onBack } = props;
  const { popTo } = useNavigation<NativeStackNavigationProp<PaymentsParams>>();
  const { scheduleFAP, scheduleVAP } = usePaymentContext();
  const dispatch = useAppDispatch();
  const name = useAppSelector(profileSelector.getUserName);
  const [isOver, setOver] = useState(false); // the home is opening, so nothing may be pressed here any more

  const { kind, charges, maxAmount, method, expressPay, timing } = wizard;
  const isVariable = kind === autoFlows.VARIABLE;
  const [make, isSending] = useServerAction(
    (autopay: Parameters<typeof generateCreateFAPInput>[0]) =>
      isVariable
        ? scheduleVAP(generateCreateVAPInput({ ...autopay, maxAmount }), known)
        : scheduleFAP(generateCreateFAPInput(autopay), known),
    {
      onDone(result) {
        switch (result?.outcome) {
          case undefined:
            return;
          case 'unanswered':
            return refreshTerms(); // the old fees stay until there are new ones, so that the button can be pressed again
          case 'refused':
            return move(wizardMove.forgetFees()); // outdated fees may be why it was refused
          case 'scheduled':
            tracker.logEvent('AUTOPAY_SUCCESS_MODAL_SHOWN');
        }
        setOver(true);
        popTo('Payments');
      },
    },
  );
  useBack(os === 'android' && isSending, undefined); // the outcome would be missed

  const checked = checkTiming(timing);
  if (!method || 'fault' in checked) return null;
  if (isSending || isOver) return <JumpingDots />;

  const { schedule } = checked;
  const { selectedRegularFee, selectedExpressFee } = getSelectedFees(method, terms.fees, expressPay);
  const fee = selectedRegularFee + selectedExpressFee;

  function press(payer: PaymentMethod) {
    if (getFees(wizard) !== terms.fees) return; // new fees are being fetched
    tracker.logEvent('AUTOPAY_SCHEDULE_AUTOPAY_SUBMIT_CLICKED');
    if (!getIsKnown(payer)) return move(wizardMove.edit('review', 'method'));
    const checkedNow = checkTiming(timing, getToday());
    if ('fault' in checkedNow) {
      dispatch(messageAction.showMessage(checkedNow.fault, { type: 'warning', isAnswer: true }));
      return move(wizardMove.edit('review', 'timing')); // the review may have been open for days
    }
    make({
      paymentFields: charges,
      method: payer,
      fees: terms.fees,
      expressPay,
      schedule: generateSchedule(schedule),
    });
  }

  const leaving = (leave: () => void) => () => {
    tracker.logEvent('AUTOPAY_GO_BACK_AND_EDIT_CLICKED');
    leave();
  };
  const edit = (page: 'editAmount' | 'method' | 'timing') =>
    leaving(() => move(wizardMove.edit('review', page)));

  return (
    <ReviewPage
      onBack={leaving(onBack)}
      headerRight={headerRight}
      method={method}
      confirmation={{
        text: `I, ${name}, confirm that the payment information below is correct and authorize TOLVA on ${DateTime.now().toFormat('MM/dd/yy')} to set up the autopay (automatic recurring payment with the details below). I understand I am responsible for canceling my autopay when I am moving from my property.`,
        buttonText: 'Schedule Autopay',
        onPress: () => press(method),
      }}
    >
      <PaymentDetailsList
        headerTitle="Payment Amount"
        data={
          isVariable
            ? [
                { name: 'Payment Amount', value: 'Full Amount' },
                { name: 'Fee', value: displayMoney(usd(fee)) },
              ]
            : [...getPaymentAmountData(charges), getFeeRow(fee)]
        }
        total={isVariable ? `Full Balance + ${displayMoney(usd(fee))}` : headerRight.secondaryText}
        maxAmount={isVariable && maxAmount ? displayMoney(usd(maxAmount)) : undefined}
        onEditPress={isEditable ? edit('editAmount') : undefined}
      />
      <PaymentDetailsList
        headerTitle="Payment Account"
        data={getPaymentAccountData(method)}
        onEditPress={edit('method')}
      />
      <PaymentDetailsList
        headerTitle="Payment Schedule"
        data={[
          { name: 'Payment Start Date', value: formatDateMMDDYYYY(schedule.firstDay) },
          { name: 'Payment End Date', value: formatDateMMDDYYYY(schedule.lastDay) || 'indefinite' },
          { name: 'Payment Frequency', value: schedule.frequency },
        ]}
        onEditPress={edit('timing')}
      />
    </ReviewPage>
  );
}
