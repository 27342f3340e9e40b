import type { Page } from '@playwright/test';
import { DateTime } from 'luxon';
import { expect, expectAccessible, signIn, test } from './test';

const payer = 'payments@example.test';
const usd = (amount: number) => ({ currency: 'USD', amount });
const refused = { data: null, errors: [{ message: 'Not now.', extensions: {} }] };

/** The month after tomorrow's. */
const nextMonth = DateTime.now().plus({ days: 1 }).startOf('month').plus({ months: 1 });
const firstDay = nextMonth.set({ day: 8 }).toISODate();

/** Presses a button on the latest page. The page before it may still be disappearing. */
const press = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: typeof name === 'string' })
    .last()
    .click();
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

async function open(page: Page) {
  await page.goto('/');
  await signIn(page, payer);
  await press(page, /^Auto Payments/);
  await press(page, 'Create an Auto Payment');
}

async function chooseFirstDay(page: Page) {
  const day = page.getByTestId(`day-${firstDay}`);
  const next = page.getByRole('button', { name: 'Next month' });
  await next.waitFor();
  if (!(await day.isVisible())) await next.click(); // late in a month the calendar opens on the next one
  await day.click();
}

/** Goes from the amounts to the review, with the bank account that was used last. */
async function goToReview(page: Page) {
  await press(page, 'Continue');
  await press(page, 'Continue with Current');
  await chooseFirstDay(page);
  await press(page, 'Continue');
  await expect(title(page, 'Payment Schedule')).toBeVisible();
}

/** The inputs of all requests for this operation. */
async function sent(
  services: { requests: (match: object) => Promise<{ body?: unknown }[]> },
  operation: string,
) {
  const requests = await services.requests({ operation });
  return requests.map(({ body }) => (body as { variables: { input: object } }).variables.input);
}

test('an autopay of the full balance, up to a limit', async ({ page, services }) => {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'My Property' }).click();
  await press(page, /^Payments/);
  await press(page, /^Auto Payments/);
  await press(page, 'Create an Auto Payment');

  await press(page, 'Edit amount');
  await expect(page.getByText('My Current Balance')).toHaveCount(2); // here, and on the home beneath
  await field(page, 'Max Amount').pressSequentially('200050');
  await press(page, 'Continue');
  await press(page, 'Continue with Current');
  await press(page, 'Continue');
  await expect(page.getByText('First payment date cannot be empty')).toBeVisible();
  await page.getByRole('combobox', { name: 'Frequency' }).click();
  await press(page, 'quarterly');
  await chooseFirstDay(page);
  await press(page, 'Continue');
  await expect(page.getByText('Full Balance + $0.95')).toBeVisible();
  await expect(page.getByText('$2,000.50')).toBeVisible();
  await press(page, 'Schedule Autopay');

  await expect(page.getByText('2 Active')).toBeVisible();
  expect(await sent(services, 'createVariableAutopay')).toEqual([
    {
      feeAmount: usd(95),
      paymentMethodId: 1011,
      paymentType: 'ACH',
      schedule: { frequency: 'QUARTERLY', startDate: `${firstDay}T00:00:00.000-08:00`, endDate: null },
      isExpressPay: false,
      maxLimit: usd(200050),
    },
  ]);

  await press(page, /^Auto Payments/);
  await press(page, 'Create an Auto Payment');
  await expect(page.getByText(/^An autopay to pay your Full Balance already exists\./)).toBeVisible();
});

test('a fixed autopay by card until a last month, without a credit, after the fees failed to load at first', async ({
  page,
  services,
}) => {
  const { paymentFields } = (await services.state()).payment_accounts[102].balance;
  const credit = { key: 'credit', label: 'Move-in Credit', money: usd(-20000), locked: true };
  await services.change({
    payment_accounts: { 102: { balance: { paymentFields: [credit, ...paymentFields] } } },
  });
  await services.rule({ operation: 'getVariableAutopayFees', status: 500 });
  await open(page);
  await expect(page.getByText(/^Unable to retrieve auto payment information\. Error: /)).toBeVisible();
  await press(page, 'Pay a Fixed Amount');
  await press(page, 'Edit amount');
  await expect(field(page, 'Move-in Credit (Optional)')).toHaveValue('-$200.00');
  await press(page, 'Remove Move-in Credit');
  await field(page, 'Rent').fill('$50000');
  await services.rule({ operation: 'getFixedAutopayFees', status: 500 });
  await press(page, 'Continue');
  await expect(page.getByText(/^Unable to retrieve payment fees\./)).toBeVisible();
  await press(page, 'Continue');

  await press(page, 'View all Payment Options');
  await expect(page.getByRole('button', { name: /PayPal/ })).toHaveCount(0);
  await press(page, 'Use Existing Account Credit Card 4242');
  await page.getByRole('checkbox', { name: 'Express Pay' }).click();
  await press(page, 'Continue');
  await chooseFirstDay(page);
  await page.getByRole('radio', { name: 'Set Date' }).click();
  await expect(field(page, 'Last Payment')).toBeFocused();
  await field(page, 'Last Payment').fill(nextMonth.toFormat('MMyyyy'));
  await press(page, 'Continue');
  await expect(page.getByRole('alert').getByText('Invalid last payment date')).toBeVisible();
  const lastMonth = nextMonth.plus({ months: 2 });
  await field(page, 'Last Payment').fill(lastMonth.toFormat('MMyyyy'));
  await press(page, 'Continue');
  await press(page, 'Schedule Autopay');

  await expect(page.getByText('2 Active')).toBeVisible();
  const charges = [50000, 3500, 4850, 1200, 0, 0];
  const keys = ['rent', 'pet', 'water', 'trash', 'storage', 'guest'];
  expect(await sent(services, 'createFixedAutopay')).toEqual([
    {
      paymentFields: charges.map((amount, index) => ({ key: keys[index], money: usd(amount) })),
      feeAmount: usd(1489 + 299),
      unitAmount: usd(59550),
      totalAmount: usd(59550 + 1788),
      paymentMethodId: 1022,
      paymentType: 'CC',
      schedule: {
        frequency: 'MONTHLY',
        startDate: `${firstDay}T00:00:00.000-08:00`,
        endDate: `${lastMonth.toFormat('yyyy-MM')}-08T00:00:00.000-08:00`,
      },
      isExpressPay: true,
    },
  ]);
});

test('after a refusal the fees are fetched again, and nothing else is authorised', async ({
  page,
  services,
}) => {
  const operation = 'createVariableAutopay';
  await open(page);
  await press(page, 'Continue');
  await press(page, 'View all Payment Options');
  await press(page, 'Use Existing Account Credit Card 4242');
  await press(page, 'Continue');
  await chooseFirstDay(page);
  await press(page, 'Continue');
  await expect(page.getByText('Full Balance + $32.76')).toBeVisible();

  const paymentFields = [{ key: 'rent', label: 'Rent', money: usd(100000), locked: false }];
  await services.change({ payment_accounts: { 102: { balance: { paymentFields } } } });
  await services.rule({ operation, body: refused });
  await press(page, 'Schedule Autopay');
  await expect(page.getByText('Unable to schedule auto payment. Error: Not now.')).toBeVisible();
  await expect(page.getByText('Full Balance + $25.00')).toBeVisible();
  await press(page, 'Schedule Autopay');
  await expect(page.getByText('2 Active')).toBeVisible();
  expect(await sent(services, operation)).toMatchObject([{ feeAmount: usd(3276) }, { feeAmount: usd(2500) }]);
});

test('two presses with a lost reply schedule one autopay, which the home shows', async ({
  page,
  services,
}) => {
  const operation = 'createVariableAutopay';
  await open(page);
  await goToReview(page);
  await services.rule({ operation, drop: true });
  await page
    .getByRole('button', { name: 'Schedule Autopay' })
    .first()
    .evaluate((button: HTMLElement) => {
      button.click();
      button.click();
    });
  await expect(page.getByText(/^Your last auto payment was scheduled after all\./)).toBeVisible();
  await expect(page.getByText('2 Active')).toBeVisible();
  expect(await services.requests({ operation })).toHaveLength(1);
});

test('a first day that has passed meanwhile has to be chosen again', async ({ page, services }) => {
  await open(page);
  await goToReview(page);
  await page.evaluate(
    (later) => {
      const { now } = Date;
      Date.now = () => now() + later; // the review was left open
    },
    nextMonth.set({ day: 9 }).diffNow().toMillis(),
  );
  await press(page, 'Schedule Autopay');
  await expect(page.getByText('The first payment has to be after today.')).toBeVisible();
  await page.getByTestId(`day-${nextMonth.toFormat('yyyy-MM')}-10`).click();
  await press(page, 'Continue');
  await press(page, 'Schedule Autopay');
  await expect(page.getByText('2 Active')).toBeVisible();
  expect(await sent(services, 'createVariableAutopay')).toMatchObject([
    { schedule: { startDate: expect.stringContaining('-10T') } },
  ]);
});

test('autopays can be skipped and removed as soon as the property’s rules for it are known', async ({
  page,
  services,
}) => {
  await services.rule({ operation: 'getAutopayConfig', status: 500 });
  await page.goto('/');
  await signIn(page, payer);
  await press(page, /^Auto Payments/);
  await press(page, 'Try again');
  await expect(page.getByRole('button', { name: 'skip Harbor Bank 4821' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Remove Harbor Bank 4821' })).toBeVisible();
});

test('no autopay is offered until the existing ones are known', async ({ page, services }) => {
  const { payment_accounts } = await services.state();
  const [parking] = payment_accounts[102].fixed_autopays;
  await services.change({ payment_accounts: { 102: { variable_autopays: [{ ...parking, id: '9' }] } } });
  await services.rule({ operation: 'getAutopays', status: 500 });
  await page.goto('/');
  await signIn(page, payer);
  await press(page, 'Auto Payments');
  await expect(page.getByText('Your auto payments could not be loaded.')).toBeVisible();
  await expect(page.getByText('Create an Auto Payment')).toHaveCount(0);
  await press(page, 'Try again');
  await press(page, 'Create an Auto Payment');
  await expect(page.getByText(/^An autopay to pay your Full Balance already exists\./)).toBeVisible();
});

test('no second autopay is scheduled while the first one is pending', async ({ page, services }) => {
  const operation = 'createVariableAutopay';
  await open(page);
  await goToReview(page);
  await services.rule({ operation, hold: 'first' });
  await press(page, 'Schedule Autopay');
  await expect.poll(async () => (await services.requests({ operation })).length).toBe(1);
  await page.goBack();
  await press(page, /^Auto Payments/);
  await press(page, 'Create an Auto Payment');
  await goToReview(page);
  await press(page, 'Schedule Autopay');
  await expect(page.getByText(/^Your last auto payment is still being scheduled\./)).toBeVisible();
  await services.release('first');
  await expect(page.getByText('2 Active')).toBeVisible();
  expect(await services.requests({ operation })).toHaveLength(1);
});

test('an account whose bank requires a login can be selected after it', async ({ page, services }) => {
  const { payment_accounts } = await services.state();
  const { methods, plaid_items } = payment_accounts[102];
  await services.change({
    feature_flags: { 'payment-methods': 'C' },
    payment_accounts: {
      102: {
        methods: methods.toReversed(),
        plaid_items: [{ ...plaid_items[0], reauthRequired: true }],
        fixed_autopays: [],
      },
    },
  });
  await open(page);
  await press(page, 'Continue');
  await press(page, 'Use a Different Saved Method');
  await press(page, /^Harbor Bank 4821.*Fee/);
  await expect(page.getByText(/^The account you are attempting to use/)).toBeVisible();
  await page.getByTestId('accept-reauth').click();
  await press(page, 'Continue');
  const bank = page.frameLocator('iframe[title="Link your bank"]');
  await bank.getByText('Harbor Bank').click();
  await bank.getByRole('button', { name: /Rainy Day Savings/ }).click();
  await press(page, 'Continue');
  await expect(page.getByRole('button', { name: 'Continue', exact: true })).toHaveCount(1); // the confirmation is gone
  await expect(page.getByText('Harbor Bank 7730')).toBeVisible();
  await press(page, 'Continue');
  await expect(page.getByText('First Payment')).toBeVisible();
});

test('a new card is selected on the page where it was added', async ({ page, services }) => {
  await services.change({ feature_flags: { 'payment-methods': 'C' } });
  await open(page);
  await press(page, 'Continue');
  await press(page, 'Add a New Method');
  await press(page, /^Debit Card/);
  const card = {
    'Name on Card': 'Sam Okafor',
    'Card Number': '4111111111111111',
    'Expiration Date': '1230',
    CCV: '123',
    Address: '100 Congress Ave',
    City: 'Austin',
    'Zip Code': '78701',
  };
  for (const [name, value] of Object.entries(card)) await field(page, name).fill(value);
  await page.getByRole('combobox', { name: 'State' }).click();
  await page.getByText('Texas', { exact: true }).click();
  await press(page, 'Save');
  await expect(page.getByRole('checkbox', { name: 'Express Pay' })).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('button', { name: /^VISA 1111/ })).toBeVisible();
});

test('who has no saved method is offered what the property takes', async ({ page, services }) => {
  const taken = { ach: false, cc: true, debit: true, flexPay: false, paypal: false };
  await services.change({ payment_accounts: { 102: { methods: [], options: taken } } });
  await open(page);
  await press(page, 'Continue');
  const offers = page.getByRole('button', { name: /^Set up/i });
  await expect(offers).toHaveText(['Set Up Debit Card']);

  await services.change({ payment_accounts: { 102: { options: { ...taken, debit: false } } } });
  await page.reload();
  await press(page, 'Pay Now');
  await expect(offers).toHaveText(['Set up Credit Card']);
});

test('the page stays in place when a screen opens over a closing sheet', async ({ page }) => {
  await page.goto('/');
  await signIn(page, payer);
  await press(page, /^Auto Payments/);
  await page.evaluate(() => document.addEventListener('scroll', () => (document.body.id = 'moved')));
  await press(page, 'Create an Auto Payment');
  await expect(title(page, 'Your amount to be paid with each auto payment.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Create an Auto Payment' })).toHaveCount(0);
  await expect(page.locator('#moved')).toHaveCount(0);
});

test('a property without autopays says so, but only once that is known', async ({ page, services }) => {
  await services.change({ payment_accounts: { 102: { autopay_flow: 'NO_AUTOPAY' } } });
  await services.rule({ path: '*/autopay-flow', status: 500, times: 2 });
  await open(page);
  await press(page, 'Try again');
  await expect(page.getByText(/^Unfortunately, an AutoPay cannot be created/)).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Return to Summary');
  await expect(page.getByText('1 Active')).toBeVisible();
});

test('residents of Flexible Rent are asked before they schedule an autopay', async ({ page, services }) => {
  await services.change({ payment_accounts: { 102: { flexible_rent: 'Paused' } } });
  await open(page);
  const question = title(page, 'Are you sure you want to create an auto payment?');
  await expect(question).toBeVisible();
  await press(page, 'Yes, Setup Auto Payment');
  await expect(page.getByText('My Full Balance')).toBeVisible();
});

test('each page is accessible', async ({ page }) => {
  await open(page);
  await expect(title(page, 'Your amount to be paid with each auto payment.')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Pay a Fixed Amount');
  await press(page, 'Edit amount');
  await expect(field(page, 'Rent')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Continue');
  await press(page, 'Continue with Current');
  await page.getByRole('radio', { name: 'Set Date' }).click();
  await expectAccessible(page);
  await page.getByRole('radio', { name: 'Indefinite' }).click();
  await chooseFirstDay(page);
  await press(page, 'Continue');
  await expect(title(page, 'Payment Schedule')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'exit & cancel');
  const question = page.getByText(/^Are you sure you wish to exit/);
  await expect(question).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(question).toHaveCount(0);
  await expect(title(page, 'Payment Schedule')).toBeVisible(); // only the question was closed
  await page.keyboard.press('Escape');
  await expect(page.getByText('First Payment')).toBeVisible();
});
