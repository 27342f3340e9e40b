import { type Dispatch, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { PaymentMethod } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { useAppSelector } from '@/store/hooks';
import { profileSelector } from '@/store/profile/selectors';
import type { Snapshot } from '@/store/unanswered/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { useReauthFlow } from '../parts/bankLink/useReauthFlow';
import type { PaymentsParams } from '../routes';
import { getReviewAgreeMemo } from '../rules/balance';
import { generateCreateOTPInput, getCanPay } from '../rules/inputs';
import { displayMoney } from '../rules/money';
import { usePaymentContext, usePayments } from '../state/usePaymentContext';
import { flowTypes, logAction, type OfferedKind } from '../parts/wizard/method/kinds';
import { useSubmission } from '../parts/wizard/useSubmission';
import { InsufficientFunds } from './InsufficientFunds';
import { MakePayment } from './MakePayment';
import { usePayPalEditWarning } from './usePayPalEditWarning';
import { getIsEditable, getPaidFields, type Terms, type Wizard, type WizardMove, wizardMove } from './wizard';

type Props = {
  wizard: Wizard;
  move: Dispatch<WizardMove>;
  terms: Terms;
  opened?: Snapshot;
  refreshTerms: () => void;
  onBack: () => void;
  onChoose: (method: PaymentMethod) => void;
  onAdd: (kind: OfferedKind) => void;
  onAuthorizePayPal: () => void;
  /** The fraud checks refused the payment. */
  onRefuse: () => void;
};

/** Makes the payment, and opens the screen that belongs to its outcome. */
export function Review(props: Props) {
  const { wizard, move, terms, opened, refreshTerms, onBack, onChoose, onAdd } = props;
  const { onAuthorizePayPal, onRefuse } = props;
  const { popTo, replace } = useNavigation<NativeStackNavigationProp<PaymentsParams>>();
  const { makePayment } = usePaymentContext();
  const memo = usePayments(getReviewAgreeMemo);
  const name = useAppSelector(profileSelector.getUserName);

  const [lacksFunds, setLacksFunds] = useState(false);
  const { method, notes, expressPay } = wizard;
  const reauth = useReauthFlow({
    method,
    onRenewed: (old, successor) => move(wizardMove.replaceMethod(old, successor)),
  });
  const [beforeEdit, warning] = usePayPalEditWarning({
    isOn: method?.__typename === 'PayPal' && wizard.warnsBeforePayPalEdit,
    onChange: (isOn) => move(wizardMove.setWarnsBeforePayPalEdit(isOn)),
  });

  const paymentFields = getPaidFields(wizard);
  const [send, isBusy] = useSubmission(makePayment, {
    refreshTerms,
    leadOn(result) {
      switch (result.outcome) {
        case 'paid':
          return () =>
            replace('PaymentReceipt', {
              ...result.receipt,
              allPaymentFields: paymentFields,
              selectedMethod: method,
              paymentNotes: notes,
            });
        case 'found':
        case 'busy':
          return () => popTo('Payments');
        case 'fraud':
          return onRefuse;
        case 'insufficientFunds':
          return void setLacksFunds(true);
        case 'loginRequired':
          return void reauth.show();
        case 'failed':
          return undefined;
      }
    },
  });

  if (!method) return null;
  const input = generateCreateOTPInput({ paymentFields, method, fees: terms.fees, expressPay, notes });
  const { feeAmount, totalAmount } = input.post;

  function pay(payer: PaymentMethod) {
    tracker.logEvent('OTP_MAKE_A_PAYMENT_SUBMIT_CLICKED');
    // PayPal pays exactly the amount that was approved there.
    if (payer.__typename === 'PayPal' && wizard.approved !== totalAmount.amount) return onAuthorizePayPal();
    if (!getCanPay(payer, paymentFields)) return move(wizardMove.editMethod('review'));
    send(input, payer, opened);
  }

  if (isBusy) return <JumpingDots text={appMessages.sendingTakesLong} />;
  if (lacksFunds) {
    const close = () => setLacksFunds(false);
    return (
      <InsufficientFunds
        {...terms}
        method={method}
        totalAmount={displayMoney(totalAmount)}
        paymentOptions={terms.options}
        onBack={close}
        onSelectPaymentMethod={(chosen) => {
          close();
          onChoose(chosen);
        }}
        onSelectPaymentOption={(kind) => {
          logAction(kind, flowTypes.OTP);
          close();
          onAdd(kind);
        }}
      />
    );
  }
  const editAmount = () => beforeEdit(() => move(wizardMove.editAmount('review')));
  return (
    <>
      <MakePayment
        name={name}
        memo={memo}
        paymentFields={paymentFields}
        method={method}
        fee={feeAmount.amount}
        total={totalAmount.amount}
        notes={notes}
        onNotesChange={(text) => move(wizardMove.setNotes(text))}
        onBack={() => beforeEdit(onBack)}
        onEditAmount={getIsEditable(wizard) ? editAmount : undefined}
        onEditAccount={() => beforeEdit(() => move(wizardMove.editMethod('review')))}
        onPay={() => pay(method)}
      />
      {warning}
      {reauth.view}
    </>
  );
}
