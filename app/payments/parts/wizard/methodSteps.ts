import type { FeeSet, PaymentMethod, PaymentMethodType } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { getOfferExpressPay } from '../../rules/money';

// The way from a method to the page that follows it is the same in each wizard: a saved one is chosen or a new one is
// made, and where express processing is sold, its page comes next.

/** Kinds of methods that a resident can save. */
export type NewMethodKind = Extract<PaymentMethodType, 'BankAccount' | 'CreditCard' | 'DebitCard'>;

export type MethodSteps<Page extends string> = {
  page: Page | 'method' | 'newMethod' | 'express';
  /** Those that may be used, the one that was used last first. Absent as long as the service hasn't told. */
  methods?: readonly PaymentMethod[];
  method?: PaymentMethod;
  /** What is entered on the page for new methods. */
  newKind?: NewMethodKind;
  expressPay: boolean;
};

/** Every move names the page that it starts from: when another one is shown by then, it comes too late and does nothing. */
export const methodMove = {
  chooseMethod: <From>(from: From, method: PaymentMethod) =>
    ({ type: 'CHOOSE_METHOD', from, method }) as const,
  /** It can't pay yet. */
  selectMethod: (method: PaymentMethod) => ({ type: 'SELECT_METHOD', from: 'method', method }) as const,
  enterNewMethod: <From>(from: From, kind: NewMethodKind) =>
    ({ type: 'ENTER_NEW_METHOD', from, kind }) as const,
  addMethod: (method: PaymentMethod) => ({ type: 'ADD_METHOD', method }) as const,
  toggleExpress: () => ({ type: 'TOGGLE_EXPRESS', from: 'express' }) as const,
  /** The bank gave another account for the old one. */
  replaceMethod: (old: PaymentMethod, method: PaymentMethod) =>
    ({ type: 'REPLACE_METHOD', old, method }) as const,
};

export type MethodMove<Page extends string> =
  | { type: 'CHOOSE_METHOD'; from: MethodSteps<Page>['page']; method: PaymentMethod }
  | { type: 'ENTER_NEW_METHOD'; from: MethodSteps<Page>['page']; kind: NewMethodKind }
  | ReturnType<(typeof methodMove)['selectMethod' | 'addMethod' | 'toggleExpress' | 'replaceMethod']>;

/** `next` follows when there is nothing to choose about express processing. Without fees nobody goes on. */
export function takeMethodStep<Page extends string, State extends MethodSteps<Page>>(
  state: State,
  move: MethodMove<Page>,
  fees: FeeSet | undefined,
  next: Page,
): State {
  const advance = (method: PaymentMethod): State => {
    if (!fees) return state;
    if (getOfferExpressPay(method, fees)) return { ...state, method, page: 'express' };
    return method.__typename === 'PayPal' ? state : { ...state, method, page: next }; // PayPal goes on once it is approved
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
      // Who went back meanwhile finds it among the others.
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
