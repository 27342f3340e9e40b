/*
 * Supplies `useWizardTerms` with what is particular to autopays: how to fetch fees and methods,
 * and on which pages they are needed.
 */
import type { Dispatch } from 'react';
import { payments } from '@core/api/payments';
import { autoFlows } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { constructPaymentFieldsFee } from '../rules/money';
import { usePaymentContext } from '../state/usePaymentContext';
import { useWizardTerms } from '../parts/wizard/useWizardTerms';
import { type Found, getAmounts, getTerms, type Wizard, type WizardMove, wizardMove } from './wizard';

/** The fees and methods of the autopay. */
export function useTerms(wizard: Wizard, move: Dispatch<WizardMove>) {
  const { fetchInitialAP } = usePaymentContext();
  const { page, kind, methods } = wizard;

  async function find() {
    // Read before the request starts and saved with its result, so fees that arrive after an edit
    // stay tied to the amounts they were asked for.
    const { charges } = getAmounts(wizard);
    let found: Found | undefined;
    // The first fetch brings the methods; later ones ask only for the fees of the current kind. An
    // undefined result yields no move.
    if (!methods) found = await fetchInitialAP(charges, appMessages.failedToInitiateAutopaySetup);
    else if (kind === autoFlows.VARIABLE) found = { variableFees: await payments.getVariableAutopayFees() };
    else found = { fixedFees: await payments.getFixedAutopayFees(constructPaymentFieldsFee(charges)) };
    return found && wizardMove.saveFound(charges, found);
  }
  const isNeeded = page !== 'amount' && page !== 'editAmount';
  return useWizardTerms({ wizard, getTerms, isNeeded, find, move });
}
