import { useEffect, useEffectEvent, useReducer } from 'react';
import { useNavigation } from '@react-navigation/native';
import type { PaymentMethod } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import type { Snapshot } from '@/store/unanswered/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { NewMethodPage } from '../methods/NewMethodPage';
import { type Charge, getHasPending } from '../rules/balance';
import { generatePayPalPaymentInput } from '../rules/inputs';
import { displayMoney, getOfferExpressPay, getSelectedFees, getUnitAmount, usd } from '../rules/money';
import { usePayments } from '../state/usePaymentContext';
import { ExpressPayPage } from '../parts/wizard/ExpressPayPage';
import { flowTypes, type OfferedKind } from '../parts/wizard/method/kinds';
import { PaymentMethods } from '../parts/wizard/method/PaymentMethods';
import { MissingTerms } from '../parts/wizard/loading';
import { WizardPages } from '../parts/wizard/WizardPages';
import { AmountEditor } from './AmountEditor';
import { Review } from './Review';
import { usePayPal } from './usePayPal';
import { useTerms } from './useTerms';
import {
  getIsEditable,
  getPageBefore,
  getPaidFields,
  type Page,
  type Wizard,
  wizardMove,
  wizardReducer,
} from './wizard';

type Props = {
  start: Wizard;
  opened?: Snapshot;
  /** The fraud checks refused a payment of these charges. */
  onRefuse: (entered: readonly Charge[]) => void;
};

/** The pages of the wizard, from the amount to the review. */
export function PaymentSteps({ start, opened, onRefuse }: Props) {
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const [wizard, move] = useReducer(wizardReducer, start);
  useProcessingWarning(wizard.page !== 'review');
  const { terms, lastTerms, isMissing, isAsking, ask, refresh } = useTerms(wizard, move);
  const payPal = usePayPal((method, { totalAmount }) => {
    tracker.logEvent('OTP_PAYMENT_METHOD_CONTINUE_CLICKED');
    move(wizardMove.approvePayPal(method, totalAmount.amount));
  });

  const { page, method, newKind, offered, added, expressPay, notes } = wizard;
  const paymentFields = getPaidFields(wizard);
  const unitAmount = getUnitAmount(paymentFields);
  const editAmount = getIsEditable(wizard)
    ? (from: Page) => () => move(wizardMove.editAmount(from))
    : undefined;
  const headerRight = (from: Page, amount: number) => ({
    primaryText: 'Payment',
    secondaryText: displayMoney(usd(amount)),
    onEditPress: editAmount?.(from),
  });

  function back() {
    if (getPageBefore(wizard)) move(wizardMove.goBack(page));
    else if (page === 'amount') navigation.navigate('Payments');
    else goBack();
  }

  /** "Pay Now" skips the page with the amounts, so a total of zero is noticed here. */
  function isPayable() {
    if (unitAmount > 0) return true;
    dispatch(messageAction.showFormMessage(appMessages.failedToContinueWithZeroBalance));
    return false;
  }

  function confirmAmount() {
    if (!isPayable()) return;
    if (terms) move(wizardMove.confirmAmount());
    else ask(wizardMove.confirmAmount());
  }

  const authorizePayPal = () =>
    terms && payPal.authorize(generatePayPalPaymentInput({ paymentFields, fees: terms.fees, expressPay }));

  function choose(chosen: PaymentMethod) {
    if (!terms || !isPayable()) return;
    const isPayPal = chosen.__typename === 'PayPal';
    if (!isPayPal) tracker.logEvent('OTP_SAVED_PAYMENT_METHOD_CLICKED');
    if (isPayPal && !getOfferExpressPay(chosen, terms.fees)) authorizePayPal();
    else move(wizardMove.chooseMethod(page, chosen));
  }

  function add(kind: OfferedKind) {
    if (kind === 'PayPal') choose({ __typename: kind, id: '' });
    else if (isPayable()) move(wizardMove.enterNewMethod(page, kind));
  }

  const feesOf = (chosen: Parameters<typeof getSelectedFees>[0], isExpress: boolean) =>
    getSelectedFees(chosen, lastTerms?.fees, isExpress);

  return (
    <>
      <WizardPages
        current={page}
        cover={
          isMissing && <MissingTerms answer={{ hasFailed: !isAsking, refetch: () => ask() }} onBack={back} />
        }
        pages={{
          amount: () => (
            <AmountEditor
              charges={wizard.charges}
              added={paymentFields.slice(wizard.charges.length)}
              addable={offered.filter(({ id }) => !added.includes(id))}
              isLoading={isAsking}
              onChange={(id, cents) => move(wizardMove.setAmount(id, cents))}
              onAdd={(id) => move(wizardMove.addCharge(id))}
              onRemove={(id) => move(wizardMove.removeCharge(id))}
              onBack={back}
              onContinue={confirmAmount}
            />
          ),
          method: () =>
            lastTerms && (
              <PaymentMethods
                {...lastTerms}
                flow={flowTypes.OTP}
                method={method}
                headerRight={headerRight('method', unitAmount)}
                notes={{ value: notes, onSave: (text) => move(wizardMove.setNotes(text)) }}
                onBack={back}
                onChoose={choose}
                onAdd={add}
                onReplace={(old, successor) => move(wizardMove.replaceMethod(old, successor))}
              />
            ),
          newMethod: () =>
            lastTerms &&
            newKind && (
              <NewMethodPage
                kind={newKind}
                headerRight={headerRight(
                  'newMethod',
                  unitAmount + feesOf({ __typename: newKind }, false).selectedRegularFee,
                )}
                paymentOptions={lastTerms.options}
                methods={lastTerms.methods}
                onBack={back}
                onCreated={(created) => {
                  tracker.logEvent('OTP_PAYMENT_METHOD_CONTINUE_CLICKED');
                  move(wizardMove.addMethod(created));
                }}
                onSelectLinkedAccount={choose}
              />
            ),
          express: () => (
            <ExpressPayPage
              headerRight={headerRight('express', unitAmount + feesOf(method, false).selectedRegularFee)}
              expressPay={expressPay}
              fee={feesOf(method, true).selectedExpressFee}
              buttonText={method?.__typename === 'PayPal' ? 'Continue to PayPal' : 'Continue'}
              onToggle={() => move(wizardMove.toggleExpress())}
              onBack={back}
              onContinue={
                method?.__typename === 'PayPal' ? authorizePayPal : () => move(wizardMove.continueExpress())
              }
            />
          ),
          review: () =>
            lastTerms && (
              <Review
                wizard={wizard}
                move={move}
                terms={lastTerms}
                opened={opened}
                refreshTerms={refresh}
                onBack={back}
                onChoose={choose}
                onAdd={add}
                onAuthorizePayPal={authorizePayPal}
                onRefuse={() => onRefuse(paymentFields)}
              />
            ),
        }}
      />
      {payPal.view}
    </>
  );
}

/** Warns that the balance still includes a pending payment, unless it is the one that the review has just made. */
function useProcessingWarning(isOn: boolean) {
  const dispatch = useAppDispatch();
  const hasPending = usePayments(getHasPending);
  const warn = useEffectEvent(() => {
    if (isOn && hasPending)
      dispatch(messageAction.showMessage(appMessages.paymentProcessingWarning, { type: 'warning' }));
  });
  useEffect(() => warn(), [hasPending]);
}
