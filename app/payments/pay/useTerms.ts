import type { Dispatch } from 'react';
import { payments } from '@core/api/payments';
import { appMessages } from '@/vocabulary/appMessages';
import { constructPaymentFieldsFee } from '../rules/money';
import { usePaymentContext } from '../state/usePaymentContext';
import { useWizardTerms } from '../parts/wizard/useWizardTerms';
import { type Found, getPaidFields, getTerms, type Wizard, type WizardMove, wizardMove } from './wizard';

/** The fees and methods of the payment. */
export function useTerms(wizard: Wizard, move: Dispatch<WizardMove>) {
  const { fetchInitOTP } = usePaymentContext();

  async function find() {
    const fields = getPaidFields(wizard);
    const found: Found | undefined =
      wizard.methods && wizard.options
        ? { fees: await payments.getFees(constructPaymentFieldsFee(fields)) }
        : await fetchInitOTP(fields, appMessages.failedToInitOTP);
    return found && wizardMove.saveFound(fields, found);
  }
  return useWizardTerms({ wizard, getTerms, isNeeded: wizard.page !== 'amount', find, move });
}
