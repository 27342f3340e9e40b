import type { FeeSet, PaymentField, PaymentMethod } from '@core/api/types';
import type { Charge } from '../rules/balance';
import { usd } from '../rules/money';
import {
  getFees,
  getPageBefore,
  getPaidFields,
  type Page,
  startWizard,
  type Wizard,
  type WizardMove,
  wizardMove,
  wizardReducer,
} from './wizard';

const charge = (key: string, amount: number, locked = false): PaymentField => ({
  key,
  money: usd(amount),
  locked,
});
const balance = {
  data: {
    paymentFields: [charge('rent', 90000), charge('water', 4850, true), charge('trash', 0)],
    optionalPaymentFields: [charge('storage', 2500), charge('closed', 0, true)],
  },
};
const bank: PaymentMethod = { __typename: 'BankAccount', id: '1' };
const card: PaymentMethod = { __typename: 'CreditCard', id: '2' };
const payPal: PaymentMethod = { __typename: 'PayPal', id: '' };
const fees: FeeSet = {
  achFee: { regular: usd(95), express: usd(0) },
  creditCardFee: { regular: usd(2000), express: usd(299) },
  payPalFee: { regular: usd(2500) },
};
const found = { allowedMethods: [bank, card], paymentOptions: { ach: true, cc: true, paypal: true }, fees };

const go = (wizard: Wizard, ...moves: WizardMove[]) => moves.reduce(wizardReducer, wizard);
const know = (wizard: Wizard) => go(wizard, wizardMove.saveFound(getPaidFields(wizard), found));
const open = (isEditingAmountOwed = false) => know(startWizard({ balance, isEditingAmountOwed }));
const keys = (fields: readonly PaymentField[]) => fields.map(({ key }) => key);
const { addCharge, setAmount } = wizardMove;

test('starts with the charges that are owed; others can be added, except those that can’t be paid', () => {
  const wizard = open();
  expect(keys(getPaidFields(wizard))).toEqual(['rent', 'water']);
  expect(keys(wizard.optional)).toEqual(['storage', 'trash']);
  expect(wizard.method).toBe(bank);
});

test('after a refused payment the wizard starts with the amounts that were entered', () => {
  const entered = getPaidFields(go(open(true), setAmount(0, 100), addCharge(3), setAmount(3, 700)));
  const paymentFields = [charge('rent', 95000), charge('water', 4700, true), charge('trash', 0)];
  const data = { ...balance.data, paymentFields };
  const wizard = startWizard({ balance: { data }, isEditingAmountOwed: false, entered });
  expect(getPaidFields(wizard)).toMatchObject([
    charge('rent', 100),
    charge('water', 4700, true),
    charge('storage', 700),
  ]);
});

test('charges without a key are edited and added one by one', () => {
  const fee = (amount: number) => ({ label: 'Late Fee', money: usd(amount) });
  const data = { paymentFields: [fee(2500), fee(3000)], optionalPaymentFields: [fee(100), fee(200)] };
  const start = (entered?: Charge[]) =>
    startWizard({ balance: { data }, isEditingAmountOwed: true, entered });
  const paid = getPaidFields(go(start(), setAmount(1, 500), addCharge(3), setAmount(3, 700)));
  expect(paid.map(({ money }) => money?.amount)).toEqual([2500, 500, 700]);
  expect(getPaidFields(start(paid))).toEqual(paid);
});

const ways: { name: string; from: Wizard; move: WizardMove; to: Page }[] = [
  { name: 'a bank account', from: open(), move: wizardMove.chooseMethod('method', bank), to: 'review' },
  { name: 'a card with express', from: open(), move: wizardMove.chooseMethod('method', card), to: 'express' },
  {
    name: 'PayPal before it is approved',
    from: open(),
    move: wizardMove.chooseMethod('method', payPal),
    to: 'method',
  },
  {
    name: 'a new card',
    from: open(),
    move: wizardMove.enterNewMethod('method', 'CreditCard'),
    to: 'newMethod',
  },
  {
    name: 'the card once it is made',
    from: go(open(), wizardMove.enterNewMethod('method', 'CreditCard')),
    move: wizardMove.addMethod({ ...card, id: '3' }),
    to: 'express',
  },
  {
    name: 'a press that comes too late',
    from: go(open(), wizardMove.enterNewMethod('method', 'CreditCard')),
    move: wizardMove.chooseMethod('method', bank),
    to: 'newMethod',
  },
];
test.each(ways)('$name leads to "$to"', ({ from, move, to }) => {
  expect(go(from, move).page).toBe(to);
});

test('a method that is saved after the resident went back is only added to the list', () => {
  const left = go(open(), wizardMove.enterNewMethod('method', 'CreditCard'), wizardMove.goBack('newMethod'));
  const made = { ...card, id: '3' };
  expect(go(left, wizardMove.addMethod(made))).toMatchObject({ page: 'method', methods: [bank, card, made] });
});

test('back returns along the pages that were visited', () => {
  expect(getPageBefore(open())).toBeUndefined();
  const seen = go(open(), wizardMove.editAmount('method'), wizardMove.confirmAmount());
  expect(getPageBefore(seen)).toBe('amount');
  expect(getPageBefore(go(seen, wizardMove.chooseMethod('method', bank)))).toBe('method');

  const express = go(seen, wizardMove.chooseMethod('method', card), wizardMove.toggleExpress());
  const review = go(express, wizardMove.continueExpress());
  expect(review).toMatchObject({ page: 'review', expressPay: true });
  expect(getPageBefore(review)).toBe('express');
  expect(go(express, wizardMove.goBack('express'))).toMatchObject({ page: 'method', expressPay: false });
});

test('the wizard continues only with the fees for exactly these amounts', () => {
  const asked = open(true);
  const changed = go(asked, setAmount(0, 50000), setAmount(1, 1));
  expect(getPaidFields(changed)).toMatchObject([charge('rent', 50000), charge('water', 4850, true)]);
  expect(getFees(changed)).toBeUndefined();
  expect(go(changed, wizardMove.confirmAmount()).page).toBe('amount');

  const late = go(changed, wizardMove.saveFound(getPaidFields(asked), { fees }), wizardMove.confirmAmount());
  expect(late.page).toBe('amount');
  expect(go(know(changed), wizardMove.confirmAmount()).page).toBe('method');

  const unknown = startWizard({ balance, isEditingAmountOwed: false });
  expect(go(unknown, wizardMove.chooseMethod('method', bank)).page).toBe('method');
});

test('a total of zero can’t be paid', () => {
  const free = startWizard({
    balance: { data: { paymentFields: [charge('rent', 0)] } },
    isEditingAmountOwed: false,
  });
  expect(go(know(free), wizardMove.chooseMethod('method', bank)).page).toBe('method');
});

test('a later answer adds what the first one lacked', () => {
  const before = startWizard({ balance, isEditingAmountOwed: false });
  const some = go(
    before,
    wizardMove.saveFound(getPaidFields(before), { paymentOptions: found.paymentOptions }),
  );
  expect(some).toMatchObject({ options: found.paymentOptions, methods: undefined });
  expect(know(some).methods).toEqual([bank, card]);
});
