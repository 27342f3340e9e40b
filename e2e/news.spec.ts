import type { Page } from '@playwright/test';
import { expect, signIn, test, whileAway } from './test';

const message = (deeplink: string) => ({
  tapped: true,
  notification: {
    data: {
      sendbird: {
        channel: { name: 'Notices', channel_url: 'notices-101', custom_type: 'NOTIFICATION' },
        message_id: 1,
        data: JSON.stringify({ deeplink: `diradevorozazo://${deeplink}` }),
      },
    },
  },
});

const leave = (page: Page, minutes: number) =>
  whileAway(page, () => page.clock.fastForward(minutes * 60_000));

test('the payments home knows after some days what somebody at home has paid', async ({ page, services }) => {
  await page.clock.install();
  await page.goto('/property/payments');
  await signIn(page, 'resident@example.test');
  await expect(page.getByRole('button', { name: 'Pay Now' })).toBeVisible();
  const { payment_accounts } = await services.state();
  const paid = payment_accounts[101].balance.paymentFields.map((field: object) => ({
    ...field,
    money: { amount: 0, currency: 'USD' },
  }));
  await services.change({
    payment_accounts: { 101: { status: 'LOCKED_ZERO', balance: { paymentFields: paid, lineItems: [] } } },
  });
  const countReadings = async () => (await services.requests({ operation: 'getBalanceDetail' })).length;
  const before = await countReadings();
  await leave(page, 5);
  await leave(page, 4 * 24 * 60);
  await expect(page.getByText("You're currently up to date")).toBeVisible();
  expect(await countReadings()).toBe(before + 1); // not after the short absence
});

test('what can’t be read again after some days says nothing, and what was known stays', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await page.goto('/property');
  await signIn(page, 'resident@example.test');
  await expect(page.getByText('Start Move-in Checklist')).toBeVisible();
  await services.rule({ path: '/checklist/*', status: 500, times: 0 });
  const countFailures = async () => (await services.requests({ status: 500 })).length;
  await leave(page, 2 * 24 * 60);
  await expect.poll(countFailures).toBeGreaterThan(0);
  await page.clock.runFor(1000);
  await expect(page.getByText('Start Move-in Checklist')).toBeVisible();
  await expect(page.getByText(/^Unable to/)).toBeHidden();
});

test('a payment that is left open for days begins anew only when something else is owed', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await page.goto('/property/payments');
  await signIn(page, 'resident@example.test');
  await page.getByRole('button', { name: 'Pay Now' }).click();
  await page.getByRole('button', { name: 'Continue with Current' }).click();
  const terms = page.getByText(/authorize TOLVA on .* to debit/).first(); // the page shows it twice
  const before = await terms.innerText();
  await leave(page, 2 * 24 * 60);
  await expect(terms).not.toHaveText(before); // another day, the same sum
  await expect(terms).toContainText('$1,486.45');

  const { balance } = (await services.state()).payment_accounts[101];
  const [rent, ...others] = balance.paymentFields;
  const raised = { ...rent, money: { ...rent.money, amount: rent.money.amount + 1000 } };
  await services.change({
    payment_accounts: { 101: { balance: { ...balance, paymentFields: [raised, ...others] } } },
  });
  await leave(page, 2 * 24 * 60);
  await expect(terms).toBeHidden();
  await expect(page.getByText(/^Your balance has changed/)).toBeVisible();
  await page.getByRole('button', { name: 'Continue with Current' }).click();
  await expect(terms).toContainText('$1,496.45');
});

test('a tapped notification opens its parcel in place of another one, and waits only for a survey', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await page.goto('/property/packages/7');
  await signIn(page, 'resident@example.test');
  await expect(page.getByText('804 226').first()).toBeVisible();
  await services.push(message('property/packages/8'));
  await expect(page.getByText('FedEx').first()).toBeVisible();

  await page.getByText('Give Feedback').click();
  await expect(page.getByTestId('surveySheet')).toBeVisible();
  await services.push(message('documents'));
  await page.clock.runFor(1000);
  await expect(page.getByTestId('surveySheet')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Community rules')).toBeVisible();
});

test('an open pet shows what the office has decided, and its open form sends only what was changed there', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await page.goto('/property/registration');
  await signIn(page, 'resident@example.test');
  await page.getByRole('button', { name: /^Biscuit/ }).click();
  await expect(page.getByText('Pending').last()).toBeVisible();
  await services.change({ pets: { 31: { status: 'approved' } } });
  await leave(page, 2 * 24 * 60);
  await expect(page.getByText('Approved').last()).toBeVisible();

  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByLabel('Breed').fill('Welsh Corgi');
  await services.change({ pets: { 31: { weight: 26 } } });
  await leave(page, 2 * 24 * 60);
  await page.clock.runFor(1000);
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Dog welsh corgi')).toBeVisible();
  expect((await services.state()).pets[31]).toMatchObject({ breed: 'Welsh Corgi', weight: 26 });
});
