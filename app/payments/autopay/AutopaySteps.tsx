import { useReducer } from 'react';
import type { PaymentMethod } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import type { Snapshot } from '@/store/unanswered/actions';
import { autoFlows } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { NewMethodPage } from '../methods/NewMethodPage';
import { displayMoney, getSelectedFees, getUnitAmount, usd } from '../rules/money';
import { usePayments } from '../state/usePaymentContext';
import { ExpressPayPage } from '../parts/wizard/ExpressPayPage';
import { flowTypes } from '../parts/wizard/method/kinds';
import { PaymentMethods } from '../parts/wizard/method/PaymentMethods';
import { MissingTerms } from '../parts/wizard/loading';
import { WizardPages } from '../parts/wizard/WizardPages';
import { AmountPage } from './AmountPage';
import { EditAmountPage } from './EditAmountPage';
import { Review } from './Review';
import { getToday, checkTiming } from './schedule';
import { TimingPage } from './TimingPage';
import { useTerms } from './useTerms';
import {
  getAmounts,
  getIsEditable,
  getIsPayable,
  getPageBefore,
  type Page,
  type Wizard,
  wizardMove,
  wizardReducer,
} from './wizard';

type Props = {
  start: Wizard;
  opened?: Snapshot;
};

/** The pages of the wizard, from the amount to the review. */
export function AutopaySteps({ start, opened }: Props) {
  const dispatch = useAppDispatch();
  const autopays = usePayments(({ autopays }) => autopays);
  const paymentOptions = usePayments(({ paymentOptions }) => paymentOptions);
  const [wizard, move] = useReducer(wizardReducer, start);
  const { terms, lastTerms, isMissing, isAsking, ask, refresh } = useTerms(wizard, move);

  const { page, kind, method, newKind, expressPay, timing } = wizard;
  const { allowIndefinite = false, variableSettings, fixedSettings } = autopays.config ?? {};
  const isVariable = kind === autoFlows.VARIABLE;
  const isEditable = getIsEditable(wizard, !!variableSettings?.allowMaxLimit);
  const amounts = getAmounts(wizard);
  // PayPal payments have to be approved one by one.
  const options = { ...paymentOptions.data, paypal: false };

  const feesOf = (chosen: Parameters<typeof getSelectedFees>[0], isExpress: boolean) =>
    getSelectedFees(chosen, lastTerms?.fees, isExpress);
  const { selectedRegularFee: fee, selectedExpressFee: expressFee } = feesOf(method, expressPay);
  const headerRight = (besides = 0) => ({
    primaryText: 'Auto Pay',
    secondaryText: isVariable ? 'Full Balance' : displayMoney(usd(getUnitAmount(amounts.charges) + besides)),
  });

  const warn = (text: string) => dispatch(messageAction.showFormMessage(text));

  function back() {
    if (getPageBefore(wizard)) move(wizardMove.goBack(page));
    else navigation.navigate('Payments');
  }

  function isPayable() {
    const isSo = getIsPayable(wizard);
    if (!isSo) warn(appMessages.failedToContinueWithZeroBalance);
    return isSo;
  }

  function confirmAmount(from: Page) {
    if (!isPayable()) return;
    if (terms) move(wizardMove.confirmAmount(from));
    else ask(wizardMove.confirmAmount(from));
  }

  function choose(chosen: PaymentMethod) {
    if (!terms || !isPayable()) return;
    tracker.logEvent('AUTOPAY_SAVED_PAYMENT_METHOD_CLICKED');
    tracker.logEvent('AUTOPAY_PAYMENT_METHOD_CONTINUE_CLICKED');
    move(wizardMove.chooseMethod(page, chosen));
  }

  function confirmTiming() {
    const checked = checkTiming(timing, getToday());
    if ('fault' in checked) warn(checked.fault);
    else move(wizardMove.confirmTiming());
  }

  return (
    <WizardPages
      current={page}
      cover={
        isMissing && <MissingTerms answer={{ hasFailed: !isAsking, refetch: () => ask() }} onBack={back} />
      }
      pages={{
        amount: () => (
          <AmountPage
            kind={kind}
            canChangeKind={autopays.autoFlow === autoFlows.BOTH}
            hasVariableAutopay={!!autopays.data?.variableAutopays?.length}
            amount={getUnitAmount(wizard.charges)}
            headerRight={headerRight()}
            isLoading={isAsking}
            onEdit={isEditable ? () => move(wizardMove.edit('amount', 'editAmount')) : undefined}
            onChangeKind={() => move(wizardMove.changeKind())}
            onBack={back}
            onContinue={() => confirmAmount('amount')}
          />
        ),
        editAmount: () => (
          <EditAmountPage
            kind={kind}
            {...wizard.draft}
            isEditable={isEditable}
            headerRight={headerRight()}
            isLoading={isAsking}
            onChange={(id, cents) => move(wizardMove.setAmount(id, cents))}
            onRemoveCredit={(id) => move(wizardMove.removeCredit(id))}
            onMaxAmountChange={(cents) => move(wizardMove.setMaxAmount(cents))}
            onBack={back}
            onContinue={() => confirmAmount('editAmount')}
          />
        ),
        method: () =>
          lastTerms && (
            <PaymentMethods
              {...lastTerms}
              flow={flowTypes.AUTOPAY}
              method={method}
              options={options}
              headerRight={headerRight()}
              onBack={back}
              onChoose={choose}
              onSelectLocked={(account) => move(wizardMove.selectMethod(account))}
              onAdd={(added) => {
                if (added !== 'PayPal' && isPayable()) move(wizardMove.enterNewMethod('method', added));
              }}
              onReplace={(old, successor) => move(wizardMove.replaceMethod(old, successor))}
            />
          ),
        newMethod: () =>
          lastTerms &&
          newKind && (
            <NewMethodPage
              kind={newKind}
              headerRight={headerRight(feesOf({ __typename: newKind }, false).selectedRegularFee)}
              paymentOptions={options}
              methods={lastTerms.methods}
              onBack={back}
              onCreated={(created) => {
                tracker.logEvent('AUTOPAY_PAYMENT_METHOD_CONTINUE_CLICKED');
                move(wizardMove.addMethod(created));
              }}
              onSelectLinkedAccount={(account) => move(wizardMove.chooseMethod('newMethod', account))}
            />
          ),
        express: () => (
          <ExpressPayPage
            headerRight={headerRight(fee)}
            expressPay={expressPay}
            fee={feesOf(method, true).selectedExpressFee}
            onToggle={() => move(wizardMove.toggleExpress())}
            onBack={back}
            onContinue={() => move(wizardMove.continueExpress())}
          />
        ),
        timing: () => (
          <TimingPage
            timing={timing}
            settings={isVariable ? variableSettings : fixedSettings}
            allowIndefinite={allowIndefinite}
            headerRight={headerRight(fee + expressFee)}
            onChange={(changed) => move(wizardMove.setTiming(changed))}
            onBack={back}
            onContinue={confirmTiming}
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
              isEditable={isEditable}
              headerRight={headerRight(fee + expressFee)}
              onBack={back}
            />
          ),
      }}
    />
  );
}
