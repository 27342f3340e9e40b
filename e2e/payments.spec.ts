import type { Page } from '@playwright/test';
import type { AutopayType } from '@core/api/types';
import { expect, signIn, signOut, test } from './test';

const payer = 'payments@example.test';
const id = 102;

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const refused = (message: string) => ({ data: null, errors: [{ message }] });

async function openHome(page: Page, email = payer) {
  await page.goto('/');
  await signIn(page, email);
  await expect(page.getByRole('button', { name: /^Auto Payments/ })).toBeVisible();
}

/** Refreshes the page by the keyboard, instead of pulling it down. */
async function refresh(page: Page) {
  await page.getByRole('button', { name: 'Refresh' }).focus();
  await page.keyboard.press('Enter');
}

const statuses = [
  { status: 'HAS_BALANCE', says: 'My Current Balance', offers: 'Pay Now' },
  { status: 'PROCESSING', says: 'Last Payment', offers: 'Make Another Payment' },
  { status: 'UNLOCKED_ZERO', says: "Let's Make a Payment!", offers: 'Make a Payment' },
  { status: 'LOCKED_ZERO', says: "You're currently up to date with all your payments!" },
  { status: 'BLOCKED', says: 'My Current Balance' },
  { status: 'UNHEARD_OF', says: "Let's Make a Payment!", offers: 'Make a Payment' },
];
for (const { status, says, offers } of statuses)
  test(`an account that is ${status}`, async ({ page, services }) => {
    await services.change({ payment_accounts: { [id]: { status } } });
    await openHome(page);
    await expect(page.getByText(says)).toBeVisible();
    const offered = page.getByRole('button', { name: /^(Pay Now|Make .*Payment)$/ });
    if (!offers) return expect(offered).toHaveCount(0);
    await offered.click();
    await expect(page.getByText(/^(exit & cancel|cancel payment)$/)).toBeVisible();
    await expect(page.getByRole('tab')).toHaveCount(0);
  });

test('a new account without any data', async ({ page, services }) => {
  await services.change({
    payment_accounts: {
      [id]: {
        balance: { paymentFields: [], lineItems: [], optionalPaymentFields: [] },
        methods: [],
        options: { ach: false, cc: false, debit: false, flexPay: false },
        fixed_autopays: [],
        transactions: [],
        statements: null,
        credit_reporting: { levelCreditEligible: false },
        cash_pay: { enabled: false },
      },
    },
  });
  await openHome(page);
  await expect(page.getByText(/^Good (Morning|Afternoon|Evening) Sam!$/)).toBeVisible();
  await expect(page.getByText('Scheduled Payments')).toHaveCount(0);
  const actions = ['Auto Payments 0', 'Payment History'];
  for (const name of actions) await expect(page.getByRole('button', { name })).toBeVisible();
  for (const name of [/Payment Methods/, /Statements/, /Cash/, /Credit/, /Balance details/, /Edit amount/])
    await expect(page.getByRole('button', { name })).toHaveCount(0);
  await press(page, 'Payment History');
  await expect(page.getByText('No Previous Payments')).toBeVisible();
});

test('a property without payments shows only its details, and no payment data are requested', async ({
  page,
  services,
}) => {
  await services.change({ settings: { [id]: { payment: false } } });
  await page.goto('/');
  await signIn(page, payer);
  await expect(page.getByText('Property Team')).toBeVisible();
  await expect(page.getByRole('button', { name: /^(Pay|Make|Auto|Refresh)/ })).toHaveCount(0);
  expect(await services.requests({ service: 'payments' })).toEqual([]);
});

test('the balance with its charges, and the newest payments with their times', async ({ page }) => {
  await openHome(page);
  await press(page, 'Balance details');
  await expect(page.getByText('$1,310.50')).toHaveCount(2);
  await press(page, 'Ok Got It!');
  await press(page, 'Payment History');
  await expect(page.getByText(/^\d\d\/\d\d?\/\d\d \d\d?:\d\d [AP]M P[SD]T$/)).toHaveCount(3);
  await press(page, 'View More');
  await expect(page.getByRole('tab')).toHaveCount(0);
});

test('a refusal reverts only its own edit while another one is pending', async ({ page, services }) => {
  const { payment_accounts } = await services.state();
  const [parking] = payment_accounts[id].fixed_autopays;
  const rent = { ...parking, id: '9', paymentMethod: 'VISA 4242' };
  await services.change({ payment_accounts: { [id]: { fixed_autopays: [parking, rent] } } });
  await services.rule({ operation: 'skipAutopay', hold: 'skip' });
  await services.rule({ operation: 'cancelAutopay', hold: 'cancel', body: refused('Not today') });

  await openHome(page);
  await press(page, 'Auto Payments 2');
  await press(page, 'skip Harbor Bank 4821');
  await press(page, 'Yes');
  await expect(page.getByText('cancel skip', { exact: true })).toBeVisible();
  await press(page, 'Remove VISA 4242');
  await expect(
    page.getByText(/^No future payments will be created automatically\s+VISA 4242\s.*\s\$40\.00$/),
  ).toBeVisible();
  await press(page, 'Yes');
  await expect(page.getByText('VISA 4242')).toHaveCount(0);

  await services.release('cancel');
  await expect(page.getByText('Unable to cancel the current auto payment. Error: Not today')).toBeVisible();
  await expect(page.getByText('VISA 4242')).toBeVisible();
  await expect(page.getByText('cancel skip', { exact: true })).toBeVisible();

  await services.release('skip');
  const skipped = async () =>
    (await services.state()).payment_accounts[id].fixed_autopays.map(
      (autopay: { type: AutopayType; skipped: boolean }) => autopay.skipped,
    );
  await expect.poll(skipped).toEqual([true, false]);
  await page.keyboard.press('Escape');
  await expect(page.getByText('skipped')).toBeVisible(); // beside the next payment's day
});

test('after a cancellation whose reply got lost, the balance is due again', async ({ page, services }) => {
  const { payment_accounts } = await services.state();
  const [last] = payment_accounts[id].transactions;
  const transactions = [{ ...last, status: 'Processing', voidable: true }];
  await services.change({ payment_accounts: { [id]: { status: 'PROCESSING', transactions } } });
  await openHome(page);
  await expect(title(page, 'Last Payment')).toBeVisible();
  await services.rule({ operation: 'voidPayment', drop: true });
  await press(page, 'Payment History');
  await press(page, /^Cancel \$/);
  await press(page, 'Yes');
  await expect(page.getByText('cancelled', { exact: true }).last()).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Pay Now' })).toBeVisible();
  await expect(page.getByText(/^Unable to cancel/)).toHaveCount(0);
});

test('an expired token is renewed once, and every request is sent again', async ({ page, services }) => {
  await openHome(page);
  const asked = async () => services.requests({ service: 'payments' });
  await expect.poll(async () => (await asked()).length).toBeGreaterThan(14);
  const before = (await asked()).length;
  await services.expire('payment');
  await refresh(page);
  await expect.poll(async () => (await asked()).length).toBe(3 * before);

  expect(await services.requests({ path: '/api/login/refresh' })).toHaveLength(1);
  const all = (await asked()).map(({ operation, path, status }) => ({ name: operation ?? path, status }));
  for (const name of new Set(all.map((request) => request.name))) {
    const answers = all.filter((request) => request.name === name).map(({ status }) => status);
    expect([name, ...answers]).toEqual([name, 200, 401, 200]);
  }
});

test('a failed load keeps the data, even after a restart', async ({ page, services }) => {
  await openHome(page);
  await expect(page.getByText('$1,310.50')).toBeVisible();
  await services.rule({ path: '/payments-service/*', status: 500, times: 0 });
  await refresh(page);
  await expect(page.getByText(/^Unable to retrieve payment information\. Error: /)).toBeVisible();
  await expect(page.getByText('$1,310.50')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Payment Methods 2' })).toBeVisible();

  await services.rule({ path: '/payments-service/*', hold: 'all', times: 0 });
  await page.reload();
  await expect(page.getByText('$1,310.50')).toBeVisible();
});

test('a failed first load can be retried', async ({ page, services }) => {
  await services.rule({ operation: 'getBalanceDetail', body: refused('Try later') });
  await page.goto('/');
  await signIn(page, payer);
  await press(page, 'Try again');
  await expect(page.getByText('$1,310.50')).toBeVisible();
});

const renewals = [
  { account: /Everyday Checking/, lastFour: '4821' },
  { account: /Rainy Day Savings/, lastFour: '7730' },
];
for (const { account, lastFour } of renewals)
  test(`a locked bank account is unlocked, with the account ${lastFour}`, async ({ page, services }) => {
    const { payment_accounts } = await services.state();
    const [item] = payment_accounts[id].plaid_items;
    await services.change({
      payment_accounts: { [id]: { plaid_items: [{ ...item, reauthRequired: true }] } },
    });
    await openHome(page);
    await expect(title(page, 'Reauthorization Needed')).toBeVisible();
    const renew = page.getByRole('button', { name: 'Reauthorize Auto Payment 1' });
    await expect(renew).toBeDisabled();
    await page.getByTestId('accept-reauth').click();
    await renew.click();
    const bank = page.frameLocator('iframe[title="Link your bank"]');
    await bank.getByText('Harbor Bank').click();
    await services.rule({ operation: 'updateAndCreatePlaidBankAccount', drop: true }); // done, but the reply gets lost
    await bank.getByRole('button', { name: account }).click();

    if (lastFour !== '4821') {
      await expect(page.getByText(/instead be debited from Harbor Bank savings 7730\.$/)).toBeVisible();
      await press(page, 'Continue');
    }
    await expect(title(page, 'Reauthorization Needed')).toHaveCount(0);
    await expect
      .poll(async () => (await services.state()).payment_accounts[id].plaid_items[0].reauthRequired)
      .toBe(false);
    const { methods, fixed_autopays } = (await services.state()).payment_accounts[id];
    expect(methods[0].lastFour).toBe(lastFour);
    expect(fixed_autopays[0].paymentMethod).toBe(`Harbor Bank ${lastFour}`);
    await press(page, 'Payment Methods 2');
    await expect(page.getByText(`Harbor Bank ${lastFour}`)).toBeVisible();
  });

test('the renewal of a bank link can wait: Escape closes its dialog, which is whole on a small phone', async ({
  page,
  services,
}) => {
  const { payment_accounts } = await services.state();
  const [item] = payment_accounts[id].plaid_items;
  await services.change({
    payment_accounts: { [id]: { plaid_items: [{ ...item, reauthRequired: true }] } },
  });
  await page.setViewportSize({ width: 360, height: 640 });
  await openHome(page);
  const renew = page.getByRole('button', { name: 'Reauthorize Auto Payment 1' });
  await expect(renew).toBeInViewport({ ratio: 1 });
  await page.keyboard.press('Escape');
  await expect(renew).toHaveCount(0);
  await refresh(page);
  await expect(renew).toBeVisible();
});

test('a sign-out during a load leaves nothing for the next resident', async ({ page, services }) => {
  await openHome(page);
  await services.rule({ operation: 'getBalanceDetail', hold: 'late' });
  await refresh(page);
  await signOut(page);
  await signIn(page, 'branded@example.test');
  await expect(page.getByRole('tab').first()).toBeVisible();
  await services.release('late');
  await page.goto('/property/payments');
  await expect(page.getByText('$1,570.50')).toBeVisible();
  await expect(page.getByText('$1,310.50')).toHaveCount(0);
});

test('credit reporting is left from the home', async ({ page, services }) => {
  const creditReportingDetails = { firstName: 'Sam', address: { city: 'Austin' }, leaseMonthToMonth: true };
  await services.change({
    payment_accounts: {
      [id]: { credit_reporting: { levelCreditEligible: false, optedIn: true, creditReportingDetails } },
    },
  });
  await openHome(page);
  await press(page, 'Credit Reporting');
  await expect(page.getByText('Month to Month')).toBeVisible();
  await press(page, 'Opt Out');
  await press(page, 'Yes');
  await expect(page.getByText('You have successfully deactivated credit reporting')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Credit Reporting' })).toHaveCount(0);
});

test('the status of Flexible Rent opens on the partner’s page', async ({ page, services }) => {
  await services.change({ payment_accounts: { [id]: { flexible_rent: 'Enrolled' } } });
  await openHome(page);
  await services.rule({ path: '/flex-rent/best-egg-create-token', status: 500 });
  await press(page, /^Best Egg/);
  await press(page, 'Try again');
  const partner = page.frameLocator('iframe[title="Flexible Rent"]');
  await partner.getByRole('button', { name: 'See all payments' }).click();
  await expect(partner.getByText('Both parts of this month are on time.')).toBeVisible();
  await press(page, 'Back to Summary');
  await expect(page.getByText('Scheduled Payments')).toBeVisible();
});
