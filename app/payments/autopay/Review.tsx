/*
 * Shows the finished autopay for confirmation and submits it. The wizard's state is checked once
 * while rendering, to have a schedule to display, and again when the button is pressed, since time
 * may have passed. A valid press builds the input for the chosen kind and hands it to
 * `useSubmission`; an invalid one sends the resident back to the page that needs attention. The
 * edit links and "back" go through one helper that logs the event before leaving.
 */
import type { Dispatch } from 'react';
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { DateTime } from 'luxon';
import type { PaymentMethod } from '@core/api/types';
import { useNow } from '@core/hooks/useNow';
import { tracker } from '@core/services/tracker';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { profileSelector } from '@/store/profile/selectors';
import type { Snapshot } from '@/store/unanswered/actions';
import { autoFlows } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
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
import { useSubmission } from '../parts/wizard/useSubmission';
import type { HeaderRight } from '../parts/ScrollViewWithAnimatedHeader';
import { getToday, checkTiming } from './schedule';
import { type Terms, type Wizard, type WizardMove, wizardMove } from './wizard';

type Props = {
  wizard: Wizard;
  move: Dispatch<WizardMove>;
  terms: Terms;
  /**
   * Passed on unchanged as the second argument of whichever scheduling call runs.
   */
  opened?: Snapshot;
  refreshTerms: () => void;
  /** The resident may change the amounts. */
  isEditable: boolean;
  headerRight: HeaderRight;
  onBack: () => void;
};

/** The summary of the autopay, with the button that schedules it. */
export function Review(props: Props) {
  const { wizard, move, terms, opened, refreshTerms, isEditable, headerRight, onBack } = props;
  const { popTo } = useNavigation<NativeStackNavigationProp<PaymentsParams>>();
  const { scheduleFAP, scheduleVAP } = usePaymentContext();
  const dispatch = useAppDispatch();
  const name = useAppSelector(profileSelector.getUserName);
  const now = useNow();

  const { kind, charges, maxAmount, method, expressPay, timing } = wizard;
  // Decides three things together: which service call is made, which amount rows are shown and
  // whether a limit appears.
  const isVariable = kind === autoFlows.VARIABLE;
  // Both kinds share one argument type, that of the fixed input. The variable branch adds
  // `maxAmount` from the wizard, so `press` needn't know the kind.
  const [make, isBusy] = useSubmission(
    (autopay: Parameters<typeof generateCreateFAPInput>[0]) =>
      isVariable
        ? scheduleVAP(generateCreateVAPInput({ ...autopay, maxAmount }), opened)
        : scheduleFAP(generateCreateFAPInput(autopay), opened),
    {
      refreshTerms,
      // A failed outcome returns no follow-up, so the resident isn't taken away from the review.
      // Other outcomes return a function that goes back to the existing Payments screen, but only
      // "scheduled" logs the success event.
      leadOn({ outcome }) {
        if (outcome === 'scheduled') tracker.logEvent('AUTOPAY_SUCCESS_MODAL_SHOWN');
        return outcome === 'failed' ? undefined : () => popTo('Payments');
      },
    },
  );

  // Called without today's date, so a first day that has passed since it was chosen doesn't blank
  // the page. The stricter check waits for the press, where a message can explain it.
  const checked = checkTiming(timing);
  // These returns have to stay below the hooks, which must run in the same order on each render.
  // They also narrow the types: after them `method` is present and `checked` holds a schedule.
  if (!method || 'fault' in checked) return null;
  if (isBusy) return <JumpingDots text={appMessages.sendingTakesLong} />;

  const { schedule } = checked;
  const { selectedRegularFee, selectedExpressFee } = getSelectedFees(method, terms.fees, expressPay);
  // One sum serves both kinds, in cents: a regular fee of 2000 and an express fee of 299 give
  // 2299.
  const fee = selectedRegularFee + selectedExpressFee;

  // The order matters: the payment method is checked first, then the date, and nothing is
  // submitted unless both pass. Each refusal returns after a move from "review", which the reducer
  // ignores if the wizard has already left that page.
  function press(payer: PaymentMethod) {
    tracker.logEvent('AUTOPAY_SCHEDULE_AUTOPAY_SUBMIT_CLICKED');
    if (!getIsKnown(payer)) return move(wizardMove.edit('review', 'method'));
    // With today's date the first day must be strictly later. A review opened on 2027-01-14 for a
    // start on 2027-01-15 passes that day but is refused the next.
    const checkedNow = checkTiming(timing, getToday());
    if ('fault' in checkedNow) {
      dispatch(messageAction.showMessage(checkedNow.fault, { type: 'warning', isAnswer: true }));
      return move(wizardMove.edit('review', 'timing')); // the review may have been open for days
    }
    // All charges go along, including those of zero. The schedule is the one from rendering; it
    // equals the one just checked, because both come from the same `timing`.
    make({
      paymentFields: charges,
      method: payer,
      fees: terms.fees,
      expressPay,
      schedule: generateSchedule(schedule),
    });
  }

  // Returns a handler rather than running at once, so it can be used directly as a press callback.
  const leaving = (leave: () => void) => () => {
    tracker.logEvent('AUTOPAY_GO_BACK_AND_EDIT_CLICKED');
    leave();
  };
  // The move goes through `goTo` in the reducer, which also resets the draft to the confirmed
  // amounts.
  const edit = (page: 'editAmount' | 'method' | 'timing') =>
    leaving(() => move(wizardMove.edit('review', page)));

  return (
    <ReviewPage
      onBack={leaving(onBack)}
      headerRight={headerRight}
      method={method}
      confirmation={{
        text: `I, ${name}, confirm that the payment information below is correct and authorize TOLVA on ${DateTime.fromMillis(now).toFormat('MM/dd/yy')} to set up the autopay (automatic recurring payment with the details below). I understand I am responsible for canceling my autopay when I am moving from my property.`,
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
