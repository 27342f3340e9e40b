import { type Dispatch, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { payments } from '@core/api/payments';
import { useServerAction } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';
import { constructPaymentFieldsFee } from '../rules/money';
import { usePaymentContext } from '../usePaymentContext';
import { type Found, getPaidFields, getTerms, type Wizard, type WizardMove, wizardMove } from './wizard';

/**
 * What the payment costs, and by which methods it can be made. Whatever is missing after the amounts is asked for at once:
 * nobody goes on without it.
 */
export function useTerms(wizard: Wizard, move: Dispatch<WizardMove>) {
  const { fetchInitOTP } = usePaymentContext();
  const terms = useMemo(() => getTerms(wizard), [wizard]);
  const [lastTerms, setLastTerms] = useState(terms);
  if (terms && terms !== lastTerms) setLastTerms(terms);

  async function askFor(confirms: boolean) {
    const fields = getPaidFields(wizard);
    const found: Found | undefined =
      wizard.methods && wizard.options
        ? { fees: await payments.getFees(constructPaymentFieldsFee(fields)) }
        : await fetchInitOTP(fields);
    return { fields, found, confirms };
  }
  const [ask, isAsking] = useServerAction(askFor, {
    explain: appMessages.failedToUpdateFees,
    onDone({ fields, found, confirms }) {
      if (found) move(wizardMove.saveFound(fields, found));
      if (confirms) move(wizardMove.confirmAmount());
    },
  });

  const isMissing = wizard.page !== 'amount' && !terms;
  const askNow = useEffectEvent(() => ask(false));
  useEffect(() => {
    if (isMissing) askNow();
  }, [isMissing]);

  return { terms, lastTerms, isMissing, isAsking, ask };
}
