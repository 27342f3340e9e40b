import type { AutopayFlow, FeeSet, PaymentField, PaymentMethod } from '@core/api/types';
import { autoFlows } from '@/vocabulary/appConstants';
import { getNewAutopayKind } from '../rules/autopays';
import { getAllPaymentFields, getEditable, setAmount } from '../rules/balance';
import { getOfferExpressPay, getUnitAmount } from '../rules/money';
import type { PaymentsState } from '../state/reducer';
import { type ChargeFees, getFeesOf, holdFees } from '../parts/wizard/fees';
import { type MethodMove, methodMove, type MethodSteps, takeMethodStep } from '../parts/wizard/methodSteps';
import { judgeTiming, type Timing } from './schedule';

// An autopay from the first page to the last: what it pays, what that costs, by which method, when, and what may happen
// next. Pages draw it and make moves.

export type Page = 'amount' | 'editAmount' | 'method' | 'newMethod' | 'express' | 'timing' | 'review';

/** Whatever is owed that day, or the same amounts every time. */
export type Kind = Extract<AutopayFlow, 'VAP' | 'FAP'>;

type Amounts = {
  /** What a fixed autopay pays each time, zeros included. */
  charges: readonly PaymentField[];
  /** What a variable one pays at most, in cents. Without it there is no limit. */
  maxAmount?: number;
};

export type Wizard = MethodSteps<Page> &
  Amounts & {
    kind: Kind;
    /** As they are being edited. They count once the resident goes on. */
    draft: Amounts;
    /** Where the choice of a method leads back to. */
    hasEditedAmount: boolean;
    variableFees?: FeeSet;
    fixedFees?: ChargeFees;
    timing: Timing;
  };

/** As the page in sight shows them. */
export const getAmounts = (wizard: Wizard): Amounts => (wizard.page === 'editAmount' ? wizard.draft : wizard);

/** The fees of this kind, and of exactly what is paid now. */
export const getFees = (wizard: Wizard): FeeSet | undefined =>
  wizard.kind === autoFlows.VARIABLE
    ? wizard.variableFees
    : getFeesOf(getAmounts(wizard).charges, wizard.fixedFees);

/** What the pages after the amounts need to be shown. */
export function getTerms(wizard: Wizard) {
  const fees = getFees(wizard);
  return fees && wizard.methods ? { fees, methods: wizard.methods } : undefined;
}
export type Terms = NonNullable<ReturnType<typeof getTerms>>;

/** Whatever is owed may be nothing today; a fixed amount of nothing would be nothing for ever. */
export const getIsPayable = (wizard: Wizard): boolean =>
  wizard.kind === autoFlows.VARIABLE || getUnitAmount(getAmounts(wizard).charges) > 0;

export const getIsEditable = ({ kind, charges }: Wizard, allowMaxLimit: boolean): boolean =>
  kind === autoFlows.VARIABLE ? allowMaxLimit : getEditable(charges);

/** What the service told. What is absent didn't come. */
export type Found = { allowedMethods?: PaymentMethod[]; variableFees?: FeeSet; fixedFees?: FeeSet };

type Payments = Pick<PaymentsState, 'autopays' | 'balanceDetail'>;

/** Those that need nothing from the pages before them. */
const entries: readonly Page[] = ['amount', 'editAmount', 'method'];

/** `step` counts the pages. Gives nothing where the property lets this resident have no autopay. */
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
  /** The other kind may run on other days. */
  changeKind: () => ({ type: 'CHANGE_KIND', from: 'amount' }) as const,
  setAmount: (key: string, cents: number) =>
    ({ type: 'SET_AMOUNT', from: 'editAmount', key, cents }) as const,
  setMaxAmount: (cents: number) => ({ type: 'SET_MAX_AMOUNT', from: 'editAmount', cents }) as const,
  confirmAmount: (from: Page) => ({ type: 'CONFIRM_AMOUNT', from }) as const,
  /** `charges` are those that the service was asked about. */
  saveFound: (charges: readonly PaymentField[], found: Found) =>
    ({ type: 'SAVE_FOUND', charges, found }) as const,
  forgetFees: () => ({ type: 'FORGET_FEES' }) as const,
  continueExpress: () => ({ type: 'CONTINUE_EXPRESS', from: 'express' }) as const,
  setTiming: (timing: Partial<Timing>) => ({ type: 'SET_TIMING', from: 'timing', timing }) as const,
  confirmTiming: () => ({ type: 'CONFIRM_TIMING', from: 'timing' }) as const,
  edit: (from: Page, page: 'editAmount' | 'method' | 'timing') => ({ type: 'EDIT', from, page }) as const,
  goBack: (from: Page) => ({ type: 'GO_BACK', from }) as const,
};
export type WizardMove =
  | MethodMove<Page>
  | ReturnType<(typeof wizardMove)[Exclude<keyof typeof wizardMove, keyof typeof methodMove>]>;

/** Where "back" leads. Nowhere: out of the wizard. */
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

/** The amounts are edited from what counts. What was entered there before, and left, is gone. */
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
      return { ...wizard, draft: { ...draft, charges: setAmount(draft.charges, move.key, move.cents) } };
    case 'SET_MAX_AMOUNT':
      return { ...wizard, draft: { ...draft, maxAmount: move.cents || undefined } };
    case 'CONFIRM_AMOUNT':
      return getTerms(wizard) && getIsPayable(wizard)
        ? { ...wizard, ...getAmounts(wizard), hasEditedAmount: move.from === 'editAmount', page: 'method' }
        : wizard;

    case 'SAVE_FOUND':
      return saveFound(wizard, move.charges, move.found);
    case 'FORGET_FEES':
      return { ...wizard, variableFees: undefined, fixedFees: undefined };

    case 'CONTINUE_EXPRESS':
      return { ...wizard, page: 'timing' };
    case 'SET_TIMING':
      return { ...wizard, timing: { ...timing, ...move.timing } };
    case 'CONFIRM_TIMING':
      return 'schedule' in judgeTiming(timing) ? { ...wizard, page: 'review' } : wizard;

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
