import type { Page } from '@playwright/test';
import { expect, expectAccessible, openFrame, signIn, signOut, test } from './test';

const payer = 'payments@example.test';
const operation = 'createOneTimePayment';
const usd = (amount: number) => ({ currency: 'USD', amount });
const refused = (langKey: string) => ({
  data: null,
  errors: [{ message: 'The processor refused it.', extensions: { langKey } }],
});

const press = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: typeof name === 'string' })
    .first()
    .click();
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

async function open(page: Page, button = 'Pay Now') {
  await page.goto('/');
  await signIn(page, payer);
  await press(page, button);
}

/** The input of the last request for a payment. */
async function sent(services: { requests: (match: object) => Promise<{ body?: unknown }[]> }) {
  const requests = await services.requests({ operation });
  return (requests.at(-1)?.body as { variables: { input: { post: object } } }).variables.input.post;
}

test('the balance is paid in four taps, with the last used method', async ({ page, services }) => {
  await open(page);
  await press(page, 'Continue with Current');
  await expect(
    page.getByText(/^I, Sam Okafor, confirm .* to debit the account below for \$1,311\.45$/),
  ).toHaveCount(2);
  await press(page, 'Make Payment');
  await expect(page.getByText('Payment Confirmation#')).toBeVisible();
  expect(await sent(services)).toEqual({
    paymentFields: [
      { key: 'rent', money: usd(121500) },
      { key: 'pet', money: usd(3500) },
      { key: 'water', money: usd(4850) },
      { key: 'trash', money: usd(1200) },
    ],
    feeAmount: usd(95),
    unitAmount: usd(131050),
    totalAmount: usd(131145),
    paymentType: 'ACH',
    paymentMethodId: 1021,
    isExpressPay: false,
    notes: '',
  });
  await press(page, 'Return to Summary');
  await expect(page.getByText('Last Payment')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Pay Now' })).toHaveCount(0);
  await expect.poll(() => services.requests({ operation: 'getResidentStatements' })).toHaveLength(2);

  await press(page, 'Make Another Payment');
  await expect(page.getByText(/^Looks like there's a payment processing!/)).toBeVisible();
});

test('edited amounts, an added charge, a note and express processing, by card', async ({
  page,
  services,
}) => {
  await open(page, 'Edit amount');
  await field(page, 'Rent').fill('$50000');
  await page.getByRole('combobox', { name: 'Add Another Payment Type' }).click();
  await press(page, 'Guest Suite $0.00');
  await field(page, 'Guest Suite (Optional)').pressSequentially('1234');
  await expect(field(page, 'Guest Suite (Optional)')).toHaveValue('$12.34');
  await press(page, 'Continue');

  await press(page, 'Add a payment Note');
  await field(page, 'Note Content').fill('For the guests in May');
  await press(page, 'Save');
  await press(page, 'View all Payment Options');
  await press(page, 'Use Existing Account Credit Card 4242');
  await page.getByRole('checkbox', { name: 'Express Pay' }).click();
  await press(page, 'Continue');
  await expect(page.getByText('For the guests in May')).toBeVisible();
  await press(page, 'Make Payment');
  await expect(page.getByText('Payment Confirmation#')).toBeVisible();
  expect(await sent(services)).toMatchObject({
    feeAmount: usd(1520 + 299),
    unitAmount: usd(50000 + 3500 + 4850 + 1200 + 1234),
    totalAmount: usd(60784 + 1819),
    paymentType: 'CC',
    paymentMethodId: 1022,
    isExpressPay: true,
    notes: 'For the guests in May',
  });
  await page.goBack();
  await expect(page.getByText('Last Payment')).toBeVisible();
  await press(page, 'Payment History');
  await press(page, 'View More');
  await press(page, 'view details, $626.03');
  await expect(page.getByText('$18.19', { exact: true })).toBeVisible(); // both fees: the service doesn't separate them
});

test('PayPal pays the approved amount; a cancelled approval changes nothing', async ({ page, services }) => {
  await open(page);
  const answer = async (text: string) => (await openFrame(page, 'PayPal')).getByText(text).click();
  await press(page, 'View all Payment Options');
  await press(page, 'Set up PayPal');
  await answer('Cancel');
  await expect(page.getByText('Set up PayPal')).toBeVisible();
  await press(page, 'Set up PayPal');
  await answer('Approve');

  await press(page, 'Edit Payment Amount');
  await expect(page.getByText('Are you sure wish to edit this payment?')).toBeVisible();
  await press(page, 'NO');
  await press(page, 'Make Payment');
  await expect(page.getByText('Payment Confirmation#')).toBeVisible();
  const order = (await services.requests({ operation: 'initiatePayPalPayment' })).at(-1);
  const { feeAmount, totalAmount } = (order?.body as { variables: { input: Record<string, unknown> } })
    .variables.input;
  expect(feeAmount).toEqual(usd(3800));
  expect(await sent(services)).toMatchObject({ feeAmount, totalAmount, paymentType: 'PAYPAL' });
});

test('after a refusal by the fraud checks another method can be chosen, and the amounts stay', async ({
  page,
  services,
}) => {
  await open(page, 'Edit amount');
  await field(page, 'Rent').fill('10000');
  await press(page, 'Continue');
  await press(page, 'Continue with Current');
  await services.rule({ operation, body: refused('LITLE_FRAUD_TOOLKIT') });
  await press(page, 'Make Payment');
  await expect(page.getByText(/^Your payment was unsuccessful/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Continue with Current' })).toBeVisible();
  await expect(page.getByText('$195.50').last()).toBeVisible();
});

const arrived = /^Your payment of \$1,311\.45 was submitted on \d\d\/\d\d\/\d{4}\./;

test('a payment whose reply got lost is looked up, and another one can be made', async ({
  page,
  services,
}) => {
  await open(page);
  await press(page, 'Continue with Current');
  await services.rule({ operation, drop: true });
  await press(page, 'Make Payment');
  await expect(page.getByText(arrived)).toBeVisible();
  await expect(title(page, 'Last Payment')).toBeVisible();
  expect(await services.requests({ operation })).toHaveLength(1);

  await press(page, 'Make Another Payment');
  await press(page, 'Continue');
  await press(page, 'Continue with Current');
  await press(page, 'Make Payment');
  await expect(page.getByText('Payment Confirmation#')).toBeVisible();
  expect(await services.requests({ operation })).toHaveLength(2);
});

test('no second payment is made while the first one’s outcome is unknown', async ({ page, services }) => {
  const history = { operation: 'getTransactions' };
  await page.clock.install();
  await open(page);
  await press(page, 'Continue with Current');
  await services.rule({ operation, hold: 'payment', drop: true });
  await services.rule({ operation: 'getFees', status: 500, times: 0 }); // the review stays, whatever else fails
  await press(page, 'Make Payment');
  await expect.poll(() => services.requests({ operation })).toHaveLength(1);
  await services.rule({ ...history, hold: 'history', times: 0 });
  const { length } = await services.requests(history);
  await services.release('payment');
  await expect.poll(() => services.requests(history)).toHaveLength(length + 1);
  await page.clock.fastForward(20_000); // the app doesn't wait longer for the history
  await expect(page.getByText(/^Unable to submit the payment\. Network error/)).toBeVisible();
  await expect.poll(() => services.requests({ operation: 'getFees', status: 500 })).toHaveLength(1);
  await press(page, 'Make Payment');
  await services.release('history');
  await expect(title(page, 'Last Payment')).toBeVisible();
  await expect(page.getByText(arrived)).toBeVisible();
  expect(await services.requests({ operation })).toHaveLength(1);
});

test('whoever loads the page anew during a slow payment, or signs out and in, and pays again has paid once', async ({
  page,
  services,
}) => {
  const payAgain = async () => {
    await press(page, 'Pay Now');
    await press(page, 'Continue with Current');
    await press(page, 'Make Payment');
  };
  await page.goto('/');
  await signIn(page, payer);
  await services.rule({ operation, lag: 20_000 }); // on a busy machine the request needs ten seconds to arrive
  await payAgain();
  await expect.poll(() => services.requests({ operation })).toHaveLength(1);
  await page.goto('/');
  await signOut(page);
  await signIn(page, payer);
  await payAgain();
  await expect(
    page.getByText(
      /^Checking your last payment first\. Your new payment of \$1,311\.45 has not been submitted yet\.$/,
    ),
  ).toBeVisible();
  await expect(page.getByText(arrived)).toBeVisible();
  await expect(title(page, 'Last Payment')).toBeVisible();
  expect(await services.requests({ operation })).toHaveLength(1);
});

test('once one device has paid, the others learn of it in place of a second payment', async ({
  page,
  services,
  browser,
  baseURL,
}) => {
  const tablet = await browser.newPage({ baseURL });
  for (const device of [page, tablet]) {
    await open(device);
    await press(device, 'Continue with Current');
    await expect(title(device, 'Payment Date')).toBeVisible();
  }
  const atHome = await browser.newPage({ baseURL });
  await atHome.goto('/');
  await signIn(atHome, payer);
  await expect(atHome.getByRole('button', { name: 'Pay Now' })).toBeVisible();

  await press(page, 'Make Payment');
  await expect(page.getByText('Payment Confirmation#')).toBeVisible();
  await press(atHome, 'Pay Now');
  await press(atHome, 'Continue with Current');
  for (const device of [tablet, atHome]) {
    await press(device, 'Make Payment');
    await expect(
      device.getByText(
        /^A payment of \$1,311\.45 with Harbor Bank 4821 was submitted at .* before you make another\.$/,
      ),
    ).toBeVisible();
    await expect(title(device, 'Last Payment')).toBeVisible();
    await device.close();
  }
  expect(await services.requests({ operation })).toHaveLength(1);
});

test('of two tabs one knows what the other is paying', async ({ page, services, context }) => {
  await open(page);
  await press(page, 'Continue with Current');
  const other = await context.newPage();
  await other.goto('/');
  await press(other, 'Pay Now');
  await press(other, 'Continue with Current');
  await services.rule({ operation, lag: 6000 });
  await press(page, 'Make Payment');
  await expect.poll(() => services.requests({ operation })).toHaveLength(1);
  await press(other, 'Make Payment');
  await expect(other.getByText(/^Checking your last payment first\./)).toBeVisible();
  await expect(other.getByText(arrived)).toBeVisible();
  expect(await services.requests({ operation })).toHaveLength(1);
});

test('leaving while the payment is sent opens no other screen and makes no second payment', async ({
  page,
  services,
}) => {
  await open(page);
  await press(page, 'Continue with Current');
  await services.rule({ operation, hold: 'payment' });
  await press(page, 'Make Payment');
  await expect.poll(() => services.requests({ operation })).toHaveLength(1);
  await page.goBack();
  await expect(page.getByText('Your last payment is not confirmed yet.')).toBeVisible();
  await press(page, 'Pay Now');
  await press(page, 'Continue with Current');
  await press(page, 'Make Payment');
  await expect(page.getByText(/^Your last payment is still being processed\./)).toBeVisible();
  await services.release('payment');
  await expect(title(page, 'Last Payment')).toBeVisible();
  await expect(page.getByText('Payment Confirmation#')).toHaveCount(0);
  expect(await services.requests({ operation })).toHaveLength(1);
});

test('the other layout of the method page shows one method and a way to the others', async ({
  page,
  services,
}) => {
  await services.change({ feature_flags: { 'payment-methods': 'C' } });
  const back = page.getByRole('button', { name: 'Back', exact: true }).last(); // of the top screen
  await open(page);
  await press(page, 'Add a New Method');
  await expect(page.getByText('Credit Card *')).toBeVisible();
  await back.click();
  await press(page, 'Use a Different Saved Method');
  await press(page, /^VISA 4242/);
  await expect(page.getByRole('checkbox', { name: 'Express Pay' })).toBeVisible();
  await back.click();
  await press(page, 'Use a Different Saved Method');
  await press(page, /^Harbor Bank 4821.*Fee/);
  await expect(title(page, 'Payment Account')).toBeVisible();
});

test('many cards, a long note and a small phone leave every button within reach', async ({
  page,
  services,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  const card = { __typename: 'CreditCard', cardHolderName: 'Sam Okafor', network: 'VISA' };
  const methods = Array.from({ length: 30 }, (_, i) => ({
    ...card,
    id: `${900 + i}`,
    lastFour: `${1000 + i}`,
  }));
  await services.change({
    feature_flags: { 'payment-methods': 'C' },
    payment_accounts: { 102: { methods } },
  });
  await open(page);
  await press(page, 'Add a payment Note');
  await field(page, 'Note Content').fill('For May\n'.repeat(13));
  await press(page, 'Save');
  await press(page, 'Use a Different Saved Method');
  await page.getByRole('button', { name: 'Add a New Method' }).last().click();

  await press(page, /^PayPal/);
  await (await openFrame(page, 'PayPal')).getByText('Approve').click();
  await press(page, 'Edit Payment Account');
  await press(page, 'YES');
  await expect(page.getByRole('button', { name: 'Use a Different Saved Method' })).toBeVisible();
});

test('without a saved method the kinds are offered at once', async ({ page, services }) => {
  await services.change({
    feature_flags: { 'payment-methods': 'C' },
    payment_accounts: { 102: { methods: [] } },
  });
  await open(page);
  await expect(title(page, 'Select a Payment Method')).toBeVisible();
  await expect(page.getByText('Credit Card *')).toBeVisible();
});

test('the browser’s back button goes back page by page, and home from the first one', async ({ page }) => {
  await open(page);
  await press(page, 'Continue with Current');
  await expect(title(page, 'Payment Date')).toBeVisible();
  const pages = ['Payment Date', 'Current Payment Method', 'Scheduled Payments'];
  for (const [index, before] of pages.slice(1).entries()) {
    void page.goBack().catch(() => undefined); // it waits for a page load that never happens
    await expect(title(page, pages[index] ?? '')).toBeHidden(); // both are visible during the transition
    await expect(title(page, before)).toBeVisible();
  }
});

test('the review can’t be reached without the fees', async ({ page, services }) => {
  await services.rule({ operation: 'getFees', status: 500, times: 2 });
  await open(page);
  await press(page, 'Try again');
  await press(page, 'Continue with Current');
  await expect(page.getByText('$0.95', { exact: true })).toBeVisible(); // on the page before it stands after a colon
});

test('each page is accessible, and a screen reader goes on from its heading', async ({ page }) => {
  await open(page, 'Edit amount');
  await expect(title(page, 'My Current Balance')).toHaveCount(0);
  await expectAccessible(page);
  await press(page, 'Continue');
  await expect(title(page, 'method, Payment, $1,310.50')).toBeFocused();
  await expectAccessible(page);
  await press(page, 'View all Payment Options');
  await expectAccessible(page);
  await press(page, 'Use Existing Account Credit Card 4242');
  await expect(page.getByRole('checkbox', { name: 'Express Pay' })).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Continue');
  await expect(title(page, 'Payment Account')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Make Payment');
  await expect(title(page, 'Payment Receipt')).toBeVisible();
  await expectAccessible(page);
});
