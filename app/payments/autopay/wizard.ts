import type { AutopayFlow, FeeSet, PaymentField, PaymentMethod } from '@core/api/types';
import { autoFlows } from '@/vocabulary/appConstants';
import { getNewAutopayKind } from '../rules/autopays';
import { type Charge, getAllPaymentFields, getEditable, isCredit, setAmount } from '../rules/balance';
import { getOfferExpressPay, getUnitAmount } from '../rules/money';
import type { PaymentsState } from '../state/reducer';
import { type ChargeFees, getFeesOf, holdFees } from '../parts/wizard/fees';
import { type MethodMove, methodMove, type MethodSteps, takeMethodStep } from '../parts/wizard/methodSteps';
import { checkTiming, type Timing } from './schedule';

// The state of the autopay wizard, and its reducer. Pages render the state and dispatch moves.

export type Page = 'amount' | 'editAmount' | 'method' | 'newMethod' | 'express' | 'timing' | 'review';

/** The full balance, or a fixed amount. */
export type Kind = Extract<AutopayFlow, 'VAP' | 'FAP'>;

type Amounts = {
  /** The charges of a fixed autopay, including those of zero. */
  charges: readonly Charge[];
  /** The limit of a variable autopay, in cents. */
  maxAmount?: number;
};

export type Wizard = MethodSteps<Page> &
  Amounts & {
    kind: Kind;
    /** The amounts being edited. They are applied when the resident continues. */
    draft: Amounts;
    /** Decides where "back" leads from the methods. */
    hasEditedAmount: boolean;
    variableFees?: FeeSet;
    fixedFees?: ChargeFees;
    timing: Timing;
  };

/** The amounts that the current page shows. */
export const getAmounts = (wizard: Wizard): Amounts => (wizard.page === 'editAmount' ? wizard.draft : wizard);

/** Absent until the service has named the fees for exactly these amounts. */
export const getFees = (wizard: Wizard): FeeSet | undefined =>
  wizard.kind === autoFlows.VARIABLE
    ? wizard.variableFees
    : getFeesOf(getAmounts(wizard).charges, wizard.fixedFees);

/** What the pages after the amounts need. Absent until all of it is there. */
export function getTerms(wizard: Wizard) {
  const fees = getFees(wizard);
  return fees && wizard.methods ? { fees, methods: wizard.methods } : undefined;
}
export type Terms = NonNullable<ReturnType<typeof getTerms>>;

/** The full balance may be zero today; a fixed amount may not. */
export const getIsPayable = (wizard: Wizard): boolean =>
  wizard.kind === autoFlows.VARIABLE || getUnitAmount(getAmounts(wizard).charges) > 0;

export const getIsEditable = ({ kind, charges }: Wizard, allowMaxLimit: boolean): boolean =>
  kind === autoFlows.VARIABLE ? allowMaxLimit : getEditable(charges) || charges.some(isCredit);

/** What could be fetched. The rest is absent. */
export type Found = {
  allowedMethods?: PaymentMethod[];
  variableFees?: FeeSet;
  fixedFees?: FeeSet;
};

type Payments = Pick<PaymentsState, 'autopays' | 'balanceDetail'>;

/** The pages that the wizard can start with. */
const entries: readonly Page[] = ['amount', 'editAmount', 'method'];

/** `step` is the index of the first page. Undefined where the property allows no autopay. */
export function startWizard({ autopays, balanceDetail }: Payments, step = 0): Wizard | undefined {
  const kind = getNewAutopayKind(autopays);
  if (kind === autoFlows.NO_AUTOPAY) return undefined;
  const charges = getAllPaymentFields(balanceDetail);
  const isIndefinite = !!autopays.config?.allowIndefinite;
  return {
    page: entries[step] ?? 'amount',
    kind,
    charges,
    draft: { charges },
    hasEditedAmount: false,
    expressPay: false,
    timing: { frequency: 'monthly', isIndefinite, lastMonth: '' },
  };
}

export const wizardMove = {
  ...methodMove,
  /** Also clears the first day: each kind has its own allowed days. */
  changeKind: () => ({ type: 'CHANGE_KIND', from: 'amount' }) as const,
  setAmount: (id: number, cents: number) => ({ type: 'SET_AMOUNT', from: 'editAmount', id, cents }) as const,
  /** Removes a credit: the resident gets it once, but the autopay would deduct it from every payment. */
  removeCredit: (id: number) => ({ type: 'REMOVE_CREDIT', from: 'editAmount', id }) as const,
  setMaxAmount: (cents: number) => ({ type: 'SET_MAX_AMOUNT', from: 'editAmount', cents }) as const,
  confirmAmount: (from: Page) => ({ type: 'CONFIRM_AMOUNT', from }) as const,
  /** `charges` are those for which the fees were fetched. */
  saveFound: (charges: readonly PaymentField[], found: Found) =>
    ({ type: 'SAVE_FOUND', charges, found }) as const,
  continueExpress: () => ({ type: 'CONTINUE_EXPRESS', from: 'express' }) as const,
  setTiming: (timing: Partial<Timing>) => ({ type: 'SET_TIMING', from: 'timing', timing }) as const,
  confirmTiming: () => ({ type: 'CONFIRM_TIMING', from: 'timing' }) as const,
  edit: (from: Page, page: 'editAmount' | 'method' | 'timing') => ({ type: 'EDIT', from, page }) as const,
  goBack: (from: Page) => ({ type: 'GO_BACK', from }) as const,
};
export type WizardMove =
  | MethodMove<Page>
  | ReturnType<(typeof wizardMove)[Exclude<keyof typeof wizardMove, keyof typeof methodMove>]>;

/** The page that "back" leads to. Absent on the first one. */
export function getPageBefore(wizard: Wizard): Page | undefined {
  const { page, hasEditedAmount, method } = wizard;
  switch (page) {
    case 'amount':
      return undefined;
    case 'editAmount':
      return 'amount';
    case 'method':
      return hasEditedAmount ? 'editAmount' : 'amount';
    case 'newMethod':
    case 'express':
      return 'method';
    case 'timing':
      return method && getOfferExpressPay(method, getFees(wizard) ?? {}) ? 'express' : 'method';
    case 'review':
      return 'timing';
  }
}

/** Resets the draft, so that abandoned edits don't come back. */
const goTo = (wizard: Wizard, page: Page): Wizard => {
  const { charges, maxAmount } = wizard;
  return { ...wizard, page, draft: { charges, maxAmount } };
};

function saveFound(wizard: Wizard, charges: readonly PaymentField[], found: Found): Wizard {
  const methods = found.allowedMethods ?? wizard.methods;
  return {
    ...wizard,
    methods,
    method: wizard.method ?? methods?.[0],
    variableFees: found.variableFees ?? wizard.variableFees,
    fixedFees: found.fixedFees ? holdFees(charges, found.fixedFees) : wizard.fixedFees,
  };
}

export function wizardReducer(wizard: Wizard, move: WizardMove): Wizard {
  if ('from' in move && move.from !== wizard.page) return wizard;
  const { draft, timing } = wizard;
  switch (move.type) {
    case 'CHANGE_KIND': {
      const kind = wizard.kind === autoFlows.VARIABLE ? autoFlows.FIXED : autoFlows.VARIABLE;
      return { ...wizard, kind, timing: { ...timing, firstDay: undefined } };
    }
    case 'SET_AMOUNT':
      return { ...wizard, draft: { ...draft, charges: setAmount(draft.charges, move.id, move.cents) } };
    case 'REMOVE_CREDIT':
      return { ...wizard, draft: { ...draft, charges: draft.charges.filter(({ id }) => id !== move.id) } };
    case 'SET_MAX_AMOUNT':
      return { ...wizard, draft: { ...draft, maxAmount: move.cents || undefined } };
    case 'CONFIRM_AMOUNT':
      return getTerms(wizard) && getIsPayable(wizard)
        ? { ...wizard, ...getAmounts(wizard), hasEditedAmount: move.from === 'editAmount', page: 'method' }
        : wizard;

    case 'SAVE_FOUND':
      return saveFound(wizard, move.charges, move.found);

    case 'CONTINUE_EXPRESS':
      return { ...wizard, page: 'timing' };
    case 'SET_TIMING':
      return { ...wizard, timing: { ...timing, ...move.timing } };
    case 'CONFIRM_TIMING':
      return 'schedule' in checkTiming(timing) ? { ...wizard, page: 'review' } : wizard;

    case 'EDIT':
      return goTo(wizard, move.page);
    case 'GO_BACK':
      return goTo(wizard, getPageBefore(wizard) ?? wizard.page);

    default: {
      const fees = getIsPayable(wizard) ? getTerms(wizard)?.fees : undefined;
      return takeMethodStep<Page, Wizard>(wizard, move, fees, 'timing');
    }
  }
}
