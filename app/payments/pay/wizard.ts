import type { BalanceDetail, FeeSet, PaymentMethod, PaymentOptionFlags, PayPalMethod } from '@core/api/types';
import {
  type Charge,
  getEditable,
  getRegularAndOptionalPaymentFields,
  isActive,
  setAmount,
} from '../rules/balance';
import { getEnabledPaymentMethods } from '../rules/methods';
import { getOfferExpressPay, getUnitAmount } from '../rules/money';
import { type ChargeFees, getFeesOf, holdFees } from '../parts/wizard/fees';
import { type MethodMove, methodMove, type MethodSteps, takeMethodStep } from '../parts/wizard/methodSteps';

// The state of the one-time payment wizard, and its reducer. Pages render the state and dispatch moves.

export type Page = 'amount' | 'method' | 'newMethod' | 'express' | 'review';

export type Wizard = MethodSteps<Page> & {
  /** Decides where "back" leads from the methods: to the amounts, or out of the wizard. */
  hasSeenAmount: boolean;
  /** The charges owed, with the amounts to pay. */
  charges: readonly Charge[];
  /** Optional charges, as the balance has them. */
  offered: readonly Charge[];
  /** The same with the amounts to pay, and the ids of those that were added. */
  optional: readonly Charge[];
  added: readonly number[];
  fees?: ChargeFees;
  options?: PaymentOptionFlags;
  notes: string;
  /** The amount that the resident has approved at PayPal, in cents. */
  approved?: number;
  warnsBeforePayPalEdit: boolean;
};

/** The charges to pay, including those of zero. */
export const getPaidFields = ({ charges, optional, added }: Wizard): Charge[] => [
  ...charges,
  ...added.flatMap((id) => optional.find((charge) => charge.id === id) ?? []),
];

/** Absent until the service has named the fees for exactly these charges. */
export const getFees = (wizard: Wizard): FeeSet | undefined => getFeesOf(getPaidFields(wizard), wizard.fees);

/** What the pages after the amounts need. Absent until all of it is there. */
export function getTerms(wizard: Wizard) {
  const { methods, options } = wizard;
  const fees = getFees(wizard);
  return fees && methods && options ? { fees, methods, options } : undefined;
}
export type Terms = NonNullable<ReturnType<typeof getTerms>>;

export const getIsEditable = ({ charges, optional }: Wizard) => getEditable([...charges, ...optional]);

/** What could be fetched. The rest is absent. */
export type Found = {
  allowedMethods?: PaymentMethod[];
  paymentOptions?: PaymentOptionFlags;
  fees?: FeeSet;
};

type Start = {
  balance: { data?: BalanceDetail };
  isEditingAmountOwed: boolean;
  /** The amounts of a payment that the fraud checks have refused. */
  entered?: readonly Charge[];
};

export function startWizard({ balance, isEditingAmountOwed, entered = [] }: Start): Wizard {
  const { paymentFields, optionalPaymentFields } = getRegularAndOptionalPaymentFields(balance);
  /** Compares the keys too: ids are positions in the list, which may have changed meanwhile. */
  const enteredFor = (charge: Charge) =>
    entered.find(({ id, key }) => id === charge.id && key === charge.key);
  /** Locked charges always have their current amount. */
  const enter = (charge: Charge) =>
    charge.locked ? charge : { ...charge, money: enteredFor(charge)?.money ?? charge.money };
  const offered = optionalPaymentFields.filter(isActive);
  const optional = offered.map(enter);
  return {
    page: isEditingAmountOwed ? 'amount' : 'method',
    hasSeenAmount: isEditingAmountOwed,
    charges: paymentFields.map(enter),
    offered,
    optional,
    added: optional.flatMap((charge) => (enteredFor(charge) ? charge.id : [])),
    expressPay: false,
    notes: '',
    warnsBeforePayPalEdit: true,
  };
}

export const wizardMove = {
  ...methodMove,
  setAmount: (id: number, cents: number) => ({ type: 'SET_AMOUNT', from: 'amount', id, cents }) as const,
  addCharge: (id: number) => ({ type: 'ADD_CHARGE', from: 'amount', id }) as const,
  removeCharge: (id: number) => ({ type: 'REMOVE_CHARGE', from: 'amount', id }) as const,
  confirmAmount: () => ({ type: 'CONFIRM_AMOUNT', from: 'amount' }) as const,
  /** `fields` are the charges for which the fees were fetched. */
  saveFound: (fields: readonly Charge[], found: Found) => ({ type: 'SAVE_FOUND', fields, found }) as const,
  continueExpress: () => ({ type: 'CONTINUE_EXPRESS', from: 'express' }) as const,
  approvePayPal: (method: PayPalMethod, total: number) =>
    ({ type: 'APPROVE_PAYPAL', method, total }) as const,
  setNotes: (notes: string) => ({ type: 'SET_NOTES', notes }) as const,
  setWarnsBeforePayPalEdit: (warns: boolean) => ({ type: 'SET_WARNS', warns }) as const,
  editAmount: (from: Page) => ({ type: 'EDIT_AMOUNT', from }) as const,
  editMethod: (from: Page) => ({ type: 'EDIT_METHOD', from }) as const,
  goBack: (from: Page) => ({ type: 'GO_BACK', from }) as const,
};
export type WizardMove =
  | MethodMove<Page>
  | ReturnType<(typeof wizardMove)[Exclude<keyof typeof wizardMove, keyof typeof methodMove>]>;

/** The page that "back" leads to. Absent on the first one. */
export function getPageBefore(wizard: Wizard): Page | undefined {
  const { page, hasSeenAmount, method } = wizard;
  switch (page) {
    case 'amount':
      return undefined;
    case 'method':
      return hasSeenAmount ? 'amount' : undefined;
    case 'newMethod':
    case 'express':
      return 'method';
    case 'review':
      return method && getOfferExpressPay(method, getFees(wizard) ?? {}) ? 'express' : 'method';
  }
}

function saveFound(wizard: Wizard, fields: readonly Charge[], found: Found): Wizard {
  const options = found.paymentOptions ?? wizard.options;
  const { allowedMethods } = found;
  const methods =
    allowedMethods && options ? getEnabledPaymentMethods(allowedMethods, options) : wizard.methods;
  const fees = found.fees && holdFees(fields, found.fees);
  return {
    ...wizard,
    options,
    methods,
    method: wizard.method ?? methods?.[0],
    fees: getFeesOf(getPaidFields(wizard), fees) ? fees : wizard.fees,
  };
}

export function wizardReducer(wizard: Wizard, move: WizardMove): Wizard {
  if ('from' in move && move.from !== wizard.page) return wizard;
  switch (move.type) {
    case 'SET_AMOUNT': {
      const { id, cents } = move;
      return {
        ...wizard,
        charges: setAmount(wizard.charges, id, cents),
        optional: setAmount(wizard.optional, id, cents),
      };
    }
    case 'ADD_CHARGE':
      return { ...wizard, added: [...new Set([...wizard.added, move.id])] };
    case 'REMOVE_CHARGE':
      return { ...wizard, added: wizard.added.filter((id) => id !== move.id) };
    case 'CONFIRM_AMOUNT':
      return getTerms(wizard) && getUnitAmount(getPaidFields(wizard)) > 0
        ? { ...wizard, page: 'method', hasSeenAmount: true }
        : wizard;

    case 'SAVE_FOUND':
      return saveFound(wizard, move.fields, move.found);

    case 'CONTINUE_EXPRESS':
      return wizard.method?.__typename === 'PayPal' ? wizard : { ...wizard, page: 'review' };
    case 'APPROVE_PAYPAL':
      return { ...wizard, method: move.method, approved: move.total, page: 'review' };
    case 'SET_NOTES':
      return { ...wizard, notes: move.notes };
    case 'SET_WARNS':
      return { ...wizard, warnsBeforePayPalEdit: move.warns };

    case 'EDIT_AMOUNT':
      return { ...wizard, page: 'amount' };
    case 'EDIT_METHOD':
      return { ...wizard, page: 'method' };
    case 'GO_BACK':
      if (move.from === 'express') return { ...wizard, expressPay: false, page: 'method' };
      return { ...wizard, page: getPageBefore(wizard) ?? wizard.page };

    default: {
      const isPayable = getUnitAmount(getPaidFields(wizard)) > 0;
      const fees = isPayable ? getTerms(wizard)?.fees : undefined;
      return takeMethodStep<Page, Wizard>(wizard, move, fees, 'review');
    }
  }
}
