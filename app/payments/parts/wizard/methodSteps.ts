import type { FeeSet, PaymentMethod, PaymentMethodType } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { getOfferExpressPay } from '../../rules/money';

// The steps that both wizards share: a saved method is chosen or a new one created, and where express processing is
// offered, its page comes next.

/** Kinds of methods that a resident can save. */
export type NewMethodKind = Extract<PaymentMethodType, 'BankAccount' | 'CreditCard' | 'DebitCard'>;

export type MethodSteps<Page extends string> = {
  page: Page | 'method' | 'newMethod' | 'express';
  /** Allowed methods, the last used one first. Absent until they are known. */
  methods?: readonly PaymentMethod[];
  method?: PaymentMethod;
  /** The kind that is being created. */
  newKind?: NewMethodKind;
  expressPay: boolean;
};

/** Every move names the page that it starts from, and is ignored when another one is shown by then. */
export const methodMove = {
  chooseMethod: <From>(from: From, method: PaymentMethod) =>
    ({ type: 'CHOOSE_METHOD', from, method }) as const,
  /** Selects a method that can't be used yet, so the page stays. */
  selectMethod: (method: PaymentMethod) => ({ type: 'SELECT_METHOD', from: 'method', method }) as const,
  enterNewMethod: <From>(from: From, kind: NewMethodKind) =>
    ({ type: 'ENTER_NEW_METHOD', from, kind }) as const,
  addMethod: (method: PaymentMethod) => ({ type: 'ADD_METHOD', method }) as const,
  toggleExpress: () => ({ type: 'TOGGLE_EXPRESS', from: 'express' }) as const,
  /** The resident has linked another account in place of the old one. */
  replaceMethod: (old: PaymentMethod, method: PaymentMethod) =>
    ({ type: 'REPLACE_METHOD', old, method }) as const,
};

export type MethodMove<Page extends string> =
  | { type: 'CHOOSE_METHOD'; from: MethodSteps<Page>['page']; method: PaymentMethod }
  | { type: 'ENTER_NEW_METHOD'; from: MethodSteps<Page>['page']; kind: NewMethodKind }
  | ReturnType<(typeof methodMove)['selectMethod' | 'addMethod' | 'toggleExpress' | 'replaceMethod']>;

/** `next` is the page that follows if express processing isn't offered. Without fees the page doesn't change. */
export function takeMethodStep<Page extends string, State extends MethodSteps<Page>>(
  state: State,
  move: MethodMove<Page>,
  fees: FeeSet | undefined,
  next: Page,
): State {
  const advance = (method: PaymentMethod): State => {
    if (!fees) return state;
    if (getOfferExpressPay(method, fees)) return { ...state, method, page: 'express' };
    return method.__typename === 'PayPal' ? state : { ...state, method, page: next }; // PayPal continues once it is approved
  };
  const { methods = [] } = state;
  switch (move.type) {
    case 'CHOOSE_METHOD':
      return advance(move.method);
    case 'SELECT_METHOD':
      return { ...state, method: move.method };
    case 'ENTER_NEW_METHOD':
      return fees ? { ...state, newKind: move.kind, page: 'newMethod' } : state;
    case 'ADD_METHOD':
      // The resident may have gone back in the meantime: then it is only added to the list.
      return {
        ...(state.page === 'newMethod' ? advance(move.method) : state),
        methods: [...methods, move.method],
      };
    case 'TOGGLE_EXPRESS':
      return { ...state, expressPay: !state.expressPay };
    case 'REPLACE_METHOD': {
      const replace = (method: PaymentMethod) => (sameId(method.id, move.old.id) ? move.method : method);
      return { ...state, methods: methods.map(replace), method: state.method && replace(state.method) };
    }
  }
}
