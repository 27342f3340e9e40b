import type { PaymentMethod, PlaidItem } from '@core/api/types';
import {
  getEnabledPaymentMethods,
  getPaymentMethods,
  getPaymentOptions,
  getUserScenario,
  sortDebitCardsFirst,
} from './methods';
import { usd } from './money';
import {
  getAccountsGroupedByInstitution,
  getReauthItemByTolvaAccountId,
  getReauthItemsInAutoPays,
} from './reauth';

const account = { bankName: 'Acme Bank', lastFour: '4821', type: 'CHECKING', isTan: true };
const bank: PaymentMethod = { __typename: 'BankAccount', id: '57', ...account };
const credit: PaymentMethod = { __typename: 'CreditCard', id: '58', network: 'VISA', lastFour: '4242' };
const debit: PaymentMethod = { __typename: 'DebitCard', id: '59', network: 'VISA', lastFour: '1111' };
const payPal: PaymentMethod = { __typename: 'PayPal', id: '60' };

test.each([
  ['no-payment-method', []],
  ['bank-last-used-with-debit', [bank, debit]],
  ['debit-only', [debit, bank]],
  ['credit-only', [bank, credit]],
  ['bank-only', [payPal, bank]],
  [undefined, [payPal]],
])('the scenario %s', (scenario, methods) => expect(getUserScenario(methods)).toBe(scenario));

test('the accepted kinds of methods, with their fees', () => {
  const fees = { achFee: { regular: usd(95) }, creditCardFee: { regular: usd(250) } };
  expect(getPaymentOptions({ paypal: true, cc: false, ach: true }, fees)).toEqual([
    { type: 'BankAccount', title: 'Bank Account', fee: '$0.95' },
    { type: 'PayPal', title: 'PayPal', fee: '' },
  ]);
  expect(getPaymentMethods([bank, credit], fees)).toEqual([
    { method: bank, title: 'Acme Bank 4821', fee: '$0.95' },
    { method: credit, title: 'VISA 4242', fee: '$2.50' },
  ]);
  expect(getEnabledPaymentMethods([bank, credit, payPal], { ach: true, paypal: true })).toEqual([bank]);
  expect(sortDebitCardsFirst([bank, debit, credit])).toEqual([debit, bank, credit]);
});

const link: PlaidItem = { itemId: 'item', tolvaAccountId: 57, accountName: 'Everyday', reauthRequired: true };

/** A linked account that an autopay uses, with the given changes. */
const linked = (change: { item?: Partial<PlaidItem>; isTan?: boolean; options?: object } = {}) => ({
  paymentMethods: {
    isCreatingMethod: false,
    data: [credit, { ...bank, isTan: change.isTan ?? true }] as PaymentMethod[],
  },
  paymentOptions: { data: { plaid: true, ...change.options } },
  plaidItems: { data: [{ ...link, ...change.item }] },
  autopays: {
    data: {
      fixedAutopays: [
        {
          id: 1,
          paymentType: 'ACH',
          paymentMethodId: 57,
          totalAmount: usd(795),
          nextDebitDate: '2024-03-01',
        },
        { id: 2, paymentType: 'CC', paymentMethodId: 58 },
      ],
      variableAutopays: [{ id: 3, paymentType: 'ACH', paymentMethodId: 57 }],
    },
    config: {},
    nextAutoPay: {},
    autoFlow: '' as const,
  },
});

test.each([
  ['asks for it', {}, true],
  ['is content', { item: { reauthRequired: false } }, false],
  ['is of another account', { item: { tolvaAccountId: 58 } }, false],
  ['stands behind a plain account', { isTan: false }, false],
  ['has its balance checked', { isTan: false, options: { plaidBalanceChecks: true } }, true],
  ['is not used by the property', { options: { plaid: false } }, false],
])('a bank is signed in to again when its link %s', (_case, change, isNeeded) => {
  expect(!!getReauthItemByTolvaAccountId(linked(change), '57')).toBe(isNeeded);
  expect(getReauthItemsInAutoPays(linked(change)).map(({ id }) => id)).toEqual(isNeeded ? [1, 3] : []);
});

test('finds the autopays whose bank requires a new login', () => {
  expect(getReauthItemsInAutoPays(linked())[0]).toMatchObject({
    itemId: 'item',
    accountName: 'Everyday',
    account: 'Acme Bank Checking 4821',
    total: '$7.95',
    nextRun: '03/01/2024',
  });
});

test('linked accounts are grouped by bank, ignoring the case of its name', () => {
  const payments = linked();
  const other: PaymentMethod = { ...bank, id: '61', bankName: 'ACME BANK' };
  payments.paymentMethods.data.push(other);
  payments.plaidItems.data.push(
    { itemId: 'other', tolvaAccountId: '61' },
    { itemId: 'gone', tolvaAccountId: '99' },
  );
  expect(getAccountsGroupedByInstitution(payments)).toMatchObject([
    { institutionName: 'acme bank', accounts: [{ id: '57' }, { id: '61' }] },
  ]);
});
