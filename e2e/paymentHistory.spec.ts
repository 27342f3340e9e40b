import type { Page } from '@playwright/test';
import type { PaymentTransaction } from '@core/api/types';
import { expect, expectAccessible, signIn, test } from './test';

const id = 102;
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();
const details = (page: Page) => page.getByRole('button', { name: /^view details/ });
const usd = (amount: number) => ({ currency: 'USD', amount });

async function openHistory(page: Page) {
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await press(page, 'Payment History');
  await press(page, 'View More');
}

test('the whole history, page by page, each payment with its receipt', async ({ page, services }) => {
  await openHistory(page);
  const { transactions } = (await services.state()).payment_accounts[id];
  const returned = transactions.find(({ status }: PaymentTransaction) => status === 'Returned');
  const amount = (returned.totalAmount.amount / 100).toLocaleString('en', {
    style: 'currency',
    currency: 'USD',
  });
  await expect(details(page).first()).toBeVisible();
  await expectAccessible(page);
  await services.rule({ operation: 'getTransactions', hold: 'page' });
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 3000);
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await services.release('page');
  await expect(async () => {
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 3000);
    const pages = await services.requests({ operation: 'getTransactions' });
    expect(pages).toHaveLength(Math.ceil(transactions.length / 20));
  }).toPass();

  await press(page, `view details, ${amount}`);
  await expect(page.getByText('NSF - Not enough money in the account')).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('heading', { name: 'Payment History' })).toBeVisible();
});

test('pending payments come first and can be cancelled; a refusal brings them back', async ({
  page,
  services,
}) => {
  const { transactions } = (await services.state()).payment_accounts[id];
  const [first, second] = transactions;
  const express = {
    transactionDate: first.transactionDate, // in the same year, because each year has its own heading
    status: 'Processing',
    voidable: true,
    paymentType: 'ACH',
    isExpressPay: true,
    unitAmount: usd(10_000),
    feeAmount: usd(450),
    totalAmount: usd(10_450),
    expressPayFee: usd(300),
  };
  transactions.splice(0, 2, first, { ...second, ...express });
  await services.change({ payment_accounts: { [id]: { transactions } } });
  const message = 'It is too late.';
  await services.rule({ operation: 'voidPayment', body: { data: null, errors: [{ message }] } });

  await openHistory(page);
  await expect(details(page).first()).toHaveAccessibleName('view details, $104.50');
  for (const refusal of [message, undefined]) {
    await press(page, 'cancel $104.50');
    await press(page, 'Yes');
    if (refusal)
      await expect(page.getByText(`Unable to cancel the payment. Error: ${refusal}`)).toBeVisible();
  }
  await expect(page.getByText('cancelled', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'cancel $104.50' })).toHaveCount(0);
  const ask = async () => (await services.requests({ operation: 'voidPayment' })).map(({ body }) => body);
  await expect
    .poll(ask) // it is shown before it is sent
    .toMatchObject([1, 2].map(() => ({ variables: { input: { post: { transId: second.transId } } } })));

  await press(page, 'view details, $104.50');
  for (const text of ['ACH Fee', '$1.50', 'Express Fee', '$3.00', 'Cancelled'])
    await expect(page.getByText(text, { exact: true })).toBeVisible();
});

test('the statements of a year open as PDFs', async ({ page, context }) => {
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await press(page, /^Statements/);
  const bills = page.getByRole('button', { name: /^View Bill PDF/ });
  await expect(bills.first()).toBeVisible();
  await expectAccessible(page);
  const [request] = await Promise.all([
    context.waitForEvent('request', (asked) => asked.url().endsWith('.pdf')),
    bills.first().click(),
  ]);
  expect((await page.request.get(request.url())).headers()['content-type']).toBe('application/pdf');
});
