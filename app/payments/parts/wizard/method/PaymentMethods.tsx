import type { PaymentMethod } from '@core/api/types';
import { useAppStore } from '@/store/hooks';
import { useFeatureFlag } from '@/store/hooks/useFeatureFlag';
import { featureFlags } from '@/vocabulary/appConstants';
import { useReauthFlow } from '../../bankLink/useReauthFlow';
import { getReauthItemByTolvaAccountId } from '../../../rules/reauth';
import { getPayments } from '../../../state/selectors';
import type { MethodChoice } from './choice';
import { ExistingPaymentMethods } from './ExistingPaymentMethods';
import { logAction } from './kinds';
import { PaymentMethodsA } from './PaymentMethodsA';

/** The choice of a method. A feature flag decides on the layout. */
export function PaymentMethods({ onReplace, onSelectLocked, ...choice }: MethodChoice) {
  const layout = useFeatureFlag(featureFlags.PAYMENT_METHODS, featureFlags.PAYMENT_METHODS_A);
  const { getState } = useAppStore();
  const { flow, method, onAdd, onChoose } = choice;
  const reauth = useReauthFlow({ method, onRenewed: onReplace });

  function continueWithCurrent() {
    if (reauth.isNeeded) reauth.show();
    else if (method) onChoose(method);
  }
  function choose(chosen: PaymentMethod) {
    if (!onSelectLocked || !getReauthItemByTolvaAccountId(getPayments(getState()), chosen.id))
      return onChoose(chosen);
    onSelectLocked(chosen);
    reauth.show();
  }
  const Layout = layout === featureFlags.PAYMENT_METHODS_A ? PaymentMethodsA : ExistingPaymentMethods;
  return (
    <>
      <Layout
        {...choice}
        onChoose={choose}
        onContinue={continueWithCurrent}
        onAdd={(kind) => {
          logAction(kind, flow);
          onAdd(kind);
        }}
      />
      {reauth.view}
    </>
  );
}
