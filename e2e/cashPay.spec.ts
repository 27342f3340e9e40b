import type { Page } from '@playwright/test';
import { expect, expectAccessible, signIn, test } from './test';

const id = 102;
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const tutorial = (page: Page) => page.getByRole('heading', { name: 'How to use Cash Pay' });

async function openCashPay(page: Page) {
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await press(page, 'Pay with Cash');
}

test('a store is found, and the account number for it is shown', async ({ page, services }) => {
  const { accountNumber } = (await services.state()).payment_accounts[id].cash_pay;
  await openCashPay(page);
  await expect(tutorial(page)).toBeVisible();
  await page.getByRole('tab', { name: 'find locations' }).click();
  await page.getByRole('button', { name: 'Find a Location' }).last().click();
  await expect(tutorial(page)).toHaveCount(0);

  const stores = page.frameLocator('iframe[title="Cash Pay Locations"]');
  for (const [store, place] of [
    ['Corner Market', 'Congress'],
    ['Lamar Pharmacy', 'Lamar'],
  ] as const) {
    await stores.getByRole('link', { name: store }).click();
    await expect(page.locator('iframe[title="Map"]')).toHaveAttribute(
      'src',
      new RegExp(`maps.*${place}.*output=embed`),
    );
    await page.getByText('Close', { exact: true }).click();
    await expect(page.locator('iframe[title="Map"]')).toHaveCount(0);
  }
  await press(page, 'Back');

  await expect(page.getByText(accountNumber)).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Agent Instructions');
  await expect(page.getByRole('heading', { name: `Account ID: ${accountNumber}` })).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Back');
  await press(page, 'Pay With Cash');

  const paymentFields = [{ ...rent, money: { currency: 'USD', amount: 4200 } }];
  await services.change({ payment_accounts: { [id]: { status: 'PROCESSING', balance: { paymentFields } } } });
  await services.rule({ operation: 'getBalanceDetail', status: 500 });
  await press(page, 'Pay with Cash');
  await expect(page.getByText(/^Not updated since /)).toBeVisible();
  await expect(page.getByRole('heading', { name: '$1,310.50' })).toBeVisible();
  await press(page, 'Pay With Cash');
  await press(page, 'Pay with Cash');
  await expect(page.getByRole('heading', { name: '$42.00' })).toBeVisible();
  await expect(page.getByText(/^Not updated since /)).toHaveCount(0);
  await expect(page.getByText(/^Looks like there's a payment processing!/)).toBeVisible(); // the balance includes it
  await expect(tutorial(page)).toHaveCount(0);
  await press(page, 'How to use Cash Pay');
  await expect(tutorial(page)).toBeVisible();
});

test('the tutorial appears only where cash payments are possible', async ({ page, services }) => {
  const allow = (allowCashPay: boolean) =>
    services.change({ payment_accounts: { [id]: { cash_pay: { allowCashPay } } } });
  await allow(false);
  await openCashPay(page);
  await expect(page.getByText('Payments Disabled')).toBeVisible();
  await press(page, 'Pay With cash');
  await allow(true);
  await page.getByRole('button', { name: 'Refresh' }).focus();
  await page.keyboard.press('Enter');
  await press(page, 'Pay with Cash');
  await expect(tutorial(page)).toBeVisible();
});

const rent = { key: 'rent', name: 'Rent' };
const rules = [
  { amount: 131050, locked: true, allowOverPay: false, shows: '$1,310.50', says: /the EXACT amount due/ },
  { amount: 131050, locked: false, allowOverPay: true, shows: '$1,310.50', says: /at least the balance due/ },
  { amount: 131050, locked: false, allowOverPay: false, shows: '$1,310.50' },
  { amount: 0, locked: true, allowOverPay: true, shows: 'Cash!' },
  { amount: -2500, locked: false, allowOverPay: false, shows: '-$25.00' },
];
for (const { amount, locked, allowOverPay, shows, says } of rules)
  test(`${shows} ${locked ? 'as it is' : ''}, ${allowOverPay ? 'or more' : ''}`, async ({
    page,
    services,
  }) => {
    const paymentFields = [{ ...rent, locked, money: { currency: 'USD', amount } }];
    await services.change({
      payment_accounts: {
        [id]: { balance: { paymentFields, optionalPaymentFields: [] }, cash_pay: { allowOverPay } },
      },
    });
    await openCashPay(page);
    await expect(tutorial(page)).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(tutorial(page)).toHaveCount(0);
    await expect(page.getByRole('heading', { name: shows })).toBeVisible();
    if (!says) return expect(page.getByText('What Can I Pay?')).toHaveCount(0);
    await press(page, 'What Can I Pay?');
    await expect(page.getByText(says)).toBeVisible();
  });
