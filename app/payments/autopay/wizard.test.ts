/*
 * Runs the wizard's reducer through sequences of moves, without rendering pages or calling
 * services. `start` builds a wizard from an account, `open` also gives it fees and methods, and
 * `go` applies moves in order. The cases cover the path between pages, the tie between fixed fees
 * and their charges, the draft of edited amounts, and the rules for credits, limits and allowed
 * days.
 */
import type { AutopayFlow, FeeSet, PaymentField, PaymentMethod } from '@core/api/types';
import { usd } from '../rules/money';
import {
  getFees,
  getIsEditable,
  getPageBefore,
  type Page,
  startWizard,
  type Wizard,
  type WizardMove,
  wizardMove,
  wizardReducer,
} from './wizard';

const charge = (key: string, amount: number): PaymentField => ({ key, money: usd(amount), locked: false });
/**
 * The charge of zero checks that such charges survive in the state of a fixed autopay.
 */
const charges = [charge('rent', 90000), charge('storage', 0)];
const bank: PaymentMethod = { __typename: 'BankAccount', id: '1' };
const card: PaymentMethod = { __typename: 'CreditCard', id: '2' };
/**
 * The express fees differ on purpose: 0 for bank accounts lets them skip the express page, while
 * 299 for cards leads there.
 */
const fees: FeeSet = {
  achFee: { regular: usd(95), express: usd(0) },
  creditCardFee: { regular: usd(2000), express: usd(299) },
};
/**
 * One object serves both kinds, so `toBe` can check that the very same fees come back.
 */
const found = { allowedMethods: [bank, card], variableFees: fees, fixedFees: fees };

type Account = { flow?: AutopayFlow | ''; hasVariable?: boolean; owed?: PaymentField[] };
/**
 * The first charge counts as required and the rest as optional. The empty `config` means that the
 * timing starts as not indefinite.
 */
const start = ({ flow = 'VAP_AND_FAP', hasVariable = false, owed = charges }: Account = {}) =>
  startWizard({
    balanceDetail: { data: { paymentFields: owed.slice(0, 1), optionalPaymentFields: owed.slice(1) } },
    autopays: {
      data: { variableAutopays: hasVariable ? [{ id: 1 }] : [] },
      config: {},
      nextAutoPay: {},
      autoFlow: flow,
    },
  });

/**
 * A move whose `from` differs from the current page changes nothing and throws nothing, so a wrong
 * sequence shows up only in the final state.
 */
const go = (wizard: Wizard | undefined, ...moves: WizardMove[]) => {
  if (!wizard) throw new Error('There is no wizard');
  return moves.reduce(wizardReducer, wizard);
};
/**
 * The fees are saved for the standard `charges` whatever the account owes. With another `owed`, a
 * fixed autopay therefore starts without matching fees.
 */
const open = (account?: Account) => go(start(account), wizardMove.saveFound(charges, found));
const { confirmAmount, edit, goBack, saveFound, setAmount } = wizardMove;

test.each([
  ['VAP_AND_FAP', false, 'VAP'],
  ['VAP_AND_FAP', true, 'FAP'],
  ['VAP', true, 'FAP'],
  ['FAP', false, 'FAP'],
  ['NO_AUTOPAY', false, undefined],
  ['', false, undefined],
] as const)('where "%s" is allowed, beside a variable one (%s): %s', (flow, hasVariable, kind) => {
  expect(start({ flow, hasVariable })?.kind).toBe(kind);
});

/**
 * `isIndefinite` has to be set here: it starts as false, and the empty last month would then stop
 * the confirmation.
 */
const timed = [
  wizardMove.setTiming({ firstDay: '2027-01-15', isIndefinite: true }),
  wizardMove.confirmTiming(),
];
/**
 * Each entry starts on the "amount" page of a variable autopay. `to` is where the moves end, and
 * `before` is where "back" would lead from there.
 */
const ways: { name: string; moves: WizardMove[]; to: Page; before?: Page }[] = [
  { name: 'the amount', moves: [confirmAmount('amount')], to: 'method', before: 'amount' },
  {
    name: 'an edited amount',
    moves: [edit('amount', 'editAmount'), confirmAmount('editAmount')],
    to: 'method',
    before: 'editAmount',
  },
  {
    name: 'a bank account',
    moves: [confirmAmount('amount'), wizardMove.chooseMethod('method', bank)],
    to: 'timing',
    before: 'method',
  },
  {
    name: 'a card with express',
    moves: [confirmAmount('amount'), wizardMove.chooseMethod('method', card)],
    to: 'express',
    before: 'method',
  },
  {
    name: 'express processing',
    moves: [confirmAmount('amount'), wizardMove.chooseMethod('method', card), wizardMove.continueExpress()],
    to: 'timing',
    before: 'express',
  },
  {
    name: 'a schedule',
    moves: [confirmAmount('amount'), wizardMove.chooseMethod('method', bank), ...timed],
    to: 'review',
    before: 'timing',
  },
  {
    name: 'a schedule without a first day',
    moves: [confirmAmount('amount'), wizardMove.chooseMethod('method', bank), wizardMove.confirmTiming()],
    to: 'timing',
  },
  {
    name: 'a press that comes too late',
    moves: [confirmAmount('amount'), edit('amount', 'editAmount')],
    to: 'method',
  },
];
// The late press ends on "method" because its second move still names "amount", the page that the
// first move has left.
test.each(ways)('$name leads to "$to"', ({ moves, to, before }) => {
  const wizard = go(open(), ...moves);
  expect(wizard.page).toBe(to);
  if (before) expect(getPageBefore(wizard)).toBe(before);
});

test('the fees of a fixed autopay belong to its charges, those of a variable one to the balance', () => {
  const variable = open();
  expect(getFees(variable)).toBe(fees);
  // The kind can be changed only on the "amount" page, so this comes before the edit. The fresh
  // draft holds the same charges, and the fees still match.
  const fixed = go(variable, wizardMove.changeKind(), edit('amount', 'editAmount'));
  expect(getFees(fixed)).toBe(fees);

  // Rent falls from 90000 to 50000 in the draft, so the saved fees no longer apply and the
  // confirmation is refused.
  const changed = go(fixed, setAmount(0, 50000));
  expect(getFees(changed)).toBeUndefined();
  expect(go(changed, confirmAmount('editAmount')).page).toBe('editAmount');
  // This answer belongs to the old amounts, as if a slow request had finished after the edit. It
  // is stored but doesn't match the draft, so the page stays.
  const late = go(changed, saveFound(charges, { fixedFees: fees }), confirmAmount('editAmount'));
  expect(late.page).toBe('editAmount');
  // Fees saved for the draft's own charges unlock the confirmation, which also copies the draft
  // into the real charges.
  const known = go(late, saveFound(late.draft.charges, { fixedFees: fees }), confirmAmount('editAmount'));
  expect(known).toMatchObject({ page: 'method', charges: [charge('rent', 50000), charge('storage', 0)] });
});

test('the fees are fetched again when the balance has changed meanwhile', () => {
  // Rent is 95000 here, while `open` saves the fees for 90000.
  const owed = [charge('rent', 95000), charge('storage', 0)];
  const wizard = go(open({ flow: 'FAP', owed }), confirmAmount('amount'));
  expect([wizard.page, getFees(wizard)]).toEqual(['amount', undefined]);
});

test('abandoned edits are dropped', () => {
  // The edit to 1 cent touches only the draft, and going back replaces the draft with the
  // confirmed charges.
  const left = go(open({ flow: 'FAP' }), edit('amount', 'editAmount'), setAmount(0, 1), goBack('editAmount'));
  expect(left.charges).toMatchObject(charges);
  expect(go(left, edit('amount', 'editAmount')).draft.charges).toMatchObject(charges);
});

test('a credit can be left out, also where the property has locked all amounts', () => {
  // The negative amount makes the second charge a credit. It alone keeps the locked list editable,
  // as the last expectation shows by leaving it out.
  const locked = [charge('rent', 90000), charge('credit', -5000)].map((owed) => ({ ...owed, locked: true }));
  const fixed = open({ flow: 'FAP', owed: locked });
  expect([fixed.charges.length, getIsEditable(fixed, false)]).toEqual([2, true]);
  const edited = go(fixed, edit('amount', 'editAmount'), wizardMove.removeCredit(1));
  expect(edited.draft.charges).toMatchObject(locked.slice(0, 1));
  expect(getIsEditable(open({ flow: 'FAP', owed: locked.slice(0, 1) }), false)).toBe(false);
});

test('a fixed amount of zero isn’t allowed, and a missing limit isn’t a limit of zero', () => {
  const nothing = [charge('rent', 0)];
  // Fees are saved for exactly this charge, so the refusal can only come from the amount of zero
  // and not from missing fees.
  const asked = saveFound(nothing, found);
  expect(go(open({ flow: 'FAP', owed: nothing }), asked, confirmAmount('amount')).page).toBe('amount');
  // A variable autopay passes with the same empty balance, since its amount is settled at each
  // payment.
  expect(go(open({ owed: nothing }), confirmAmount('amount')).page).toBe('method');

  // Typing 5 and then clearing the field sends 0, which the reducer stores as undefined.
  const limits = [5, 0].map((cents) => wizardMove.setMaxAmount(cents));
  const unlimited = go(open(), edit('amount', 'editAmount'), ...limits, confirmAmount('editAmount'));
  expect(unlimited).toMatchObject({ page: 'method', maxAmount: undefined });
});

test('the other kind of autopay has its own allowed days', () => {
  const timing = { firstDay: '2027-01-15', lastMonth: '03/2027' };
  const steps: WizardMove[] = [
    confirmAmount('amount'),
    wizardMove.chooseMethod('method', bank),
    wizardMove.setTiming(timing),
  ];
  // Going back twice reaches "amount", the only page where the kind can change: from "timing" to
  // "method", as a bank account has no express page, and then on, as no amount was edited.
  const back = go(open(), ...steps, goBack('timing'), goBack('method'));
  expect(back.timing.firstDay).toBe('2027-01-15');
  const changed = go(back, wizardMove.changeKind());
  // Only the first day is cleared; the last month stays as typed.
  expect(changed).toMatchObject({ kind: 'FAP', timing: { firstDay: undefined, lastMonth: '03/2027' } });
});
