import { useFeatureFlag } from '@/store/hooks/useFeatureFlag';
import { featureFlags } from '@/vocabulary/appConstants';
import { useReauthFlow } from '../../bankLink/useReauthFlow';
import type { MethodChoice } from './choice';
import { ExistingPaymentMethods } from './ExistingPaymentMethods';
import { logAction } from './kinds';
import { PaymentMethodsA } from './PaymentMethodsA';

/** The choice of a method, in the layout that this resident sees. */
export function PaymentMethods({ onReplace, ...choice }: MethodChoice) {
  const layout = useFeatureFlag(featureFlags.PAYMENT_METHODS, featureFlags.PAYMENT_METHODS_A);
  const { flow, method, onAdd, onChoose } = choice;
  const reauth = useReauthFlow({ method, onRenewed: onReplace });

  function continueWithCurrent() {
    if (reauth.isNeeded) reauth.show();
    else if (method) onChoose(method);
  }
  const Layout = layout === featureFlags.PAYMENT_METHODS_A ? PaymentMethodsA : ExistingPaymentMethods;
  return (
    <>
      <Layout
        {...choice}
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
