import type { Page } from '@playwright/test';
import type { BankAccount } from '@core/api/types';
import { chooseFile, expect, expectAccessible, signIn, test } from './test';

const id = 102;
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const bank = (page: Page) => page.frameLocator('iframe[title="Link your bank"]');

async function openKinds(page: Page) {
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await press(page, /^Payment Methods/);
  await press(page, 'Create a Payment Method');
  await expect(title(page, 'Create a Payment Method')).toBeVisible();
}

async function fill(page: Page, fields: Record<string, string>) {
  for (const [label, text] of Object.entries(fields))
    await page.getByLabel(label, { exact: true }).fill(text);
}

async function choose(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).click();
  await press(page, option);
}

type Services = Parameters<Parameters<typeof test>[2]>[0]['services'];
const getInputs = async (services: Services, operation: string) =>
  (await services.requests({ operation })).map(
    ({ body }) => (body as { variables: { input: unknown } }).variables.input,
  );

test('a card is saved once, with the kind that the resident chooses', async ({ page, services }) => {
  await openKinds(page);
  await press(page, /^Payment Card/);
  await expectAccessible(page);
  await press(page, 'Save');
  await fill(page, { 'Name on Card': 'Mary Ann Smith' });
  await press(page, 'Save');
  await expect(page.getByRole('alert').getByText('Card number is required')).toBeVisible();
  await fill(page, {
    'Card Number': '4242424242424242',
    'Expiration Date': '1227',
    CCV: '123',
    Address: '12 Elm Street',
    City: 'Austin',
    'Zip Code': '78701',
  });
  await press(page, 'Save');
  await expect(page.getByRole('alert').getByText('State is required')).toBeVisible();
  await choose(page, 'State', 'Texas');
  await page.getByRole('radio', { name: 'Credit' }).click();
  await services.rule({ operation: 'createPaymentCard', drop: true }); // it is saved, but the reply gets lost
  await page.getByRole('button', { name: 'Save' }).dblclick();

  await expect(page.getByText('Success', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Payment Methods 3' })).toBeVisible();
  expect(await getInputs(services, 'createPaymentCard')).toEqual([
    {
      firstName: 'Mary',
      lastName: 'Ann Smith',
      address: '12 Elm Street',
      city: 'Austin',
      state: 'Texas',
      postalCode: '78701',
      country: 'US',
      expirationMonth: '12',
      expirationYear: '27',
      cardNumber: '4242424242424242',
      verificationCode: '123',
      isDebitCard: false,
    },
  ]);
});

const owner = { 'Name on Account': 'Sam Okafor', 'Bank Name': 'Cedar Credit Union' };

test('a bank account is typed in; a refusal keeps the entries', async ({ page, services }) => {
  await services.rule({
    operation: 'createBankAccount',
    body: { data: null, errors: [{ message: 'Unknown bank' }] },
  });
  await openKinds(page);
  await press(page, 'Bank Acct');
  await expectAccessible(page);
  await press(page, 'Manually Enter Bank Information');
  await expectAccessible(page);
  await fill(page, { ...owner, 'Routing Number (9 digits)': '111000025', 'Account Number': '00012345' });
  const save = page.getByRole('button', { name: 'Continue' });
  await expect(save).toBeDisabled();
  await fill(page, { 'Confirm Account Number': '00012344' });
  await save.click();
  await expect(page.getByRole('alert').getByText("Account numbers don't match")).toBeVisible();
  await fill(page, { 'Confirm Account Number': '00012345' });
  await page.getByRole('radio', { name: 'Savings' }).click();
  await save.click();
  await expect(page.getByText('Unable to create payment method. Error: Unknown bank')).toBeVisible();
  await save.click();
  await expect(page.getByRole('button', { name: 'Payment Methods 3' })).toBeVisible();
  const account = {
    accountHolderName: 'Sam Okafor',
    bankName: 'Cedar Credit Union',
    type: 'SAVINGS',
    routingNumber: '111000025',
    accountNumber: '00012345',
    currencyCode: 'USD',
    isCheckCapture: false,
    checkImage: '',
  };
  expect(await getInputs(services, 'createBankAccount')).toEqual([account, account]);
});

for (const isCorrected of [false, true])
  test(`an account from the photo of a check${isCorrected ? ', with corrected numbers' : ''}`, async ({
    page,
    services,
  }) => {
    const unreadable = { data: { captureCheck: { routingNumber: '0', accountNumber: '0' } } };
    await services.rule({ operation: 'captureCheck', body: unreadable });
    await openKinds(page);
    await press(page, 'Bank Acct');
    await press(page, 'Scan a Check');
    await expectAccessible(page);
    await chooseFile(page, 'Take a picture of your check');
    await press(page, 'Continue');
    await expect(page.getByText(/Please Retake Photo\.$/)).toBeVisible();
    await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
    await chooseFile(page, 'Retake Photo');
    await press(page, 'Continue');

    await expect(page.getByText('000123456789')).toBeVisible();
    if (isCorrected) {
      await press(page, 'Edit Account Number');
      await fill(page, { 'Account Number': '000123456780' });
    }
    await fill(page, owner);
    await press(page, 'Continue');
    await expect(page.getByRole('button', { name: 'Payment Methods 3' })).toBeVisible();
    expect(await getInputs(services, 'createBankAccount')).toMatchObject([
      isCorrected
        ? { accountNumber: '000123456780', isCheckCapture: false, checkImage: '' }
        : {
            accountNumber: '000123456789',
            isCheckCapture: true,
            checkImage: expect.stringMatching(/^data:image\/png;base64,./),
          },
    ]);
  });

test('where only linked accounts are accepted, the bank link opens once per visit', async ({
  page,
  services,
}) => {
  await services.change({
    payment_accounts: { [id]: { options: { achPlaidOnly: true, plaid: true }, plaid_items: [] } },
  });
  await services.rule({ operation: 'createPlaidLinkToken', status: 500 });
  await openKinds(page);
  await press(page, 'Bank Acct');
  await expect(page.getByText('Please try again or choose a different payment method.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Manually enter details' })).toHaveCount(0);
  await press(page, 'Choose payment method');

  await services.rule({ operation: 'createPlaidLinkToken', hold: 'late' });
  await press(page, 'Bank Acct');
  await page.getByRole('button', { name: 'Back' }).last().click();
  await services.release('late');

  await press(page, 'Bank Acct');
  await bank(page).getByText('Exit').click();
  await expect(page.getByRole('button', { name: 'Bank Acct' })).toBeVisible();
  await page.waitForTimeout(500);
  expect(await services.requests({ operation: 'createPlaidLinkToken' })).toHaveLength(3);

  await press(page, 'Bank Acct');
  await bank(page).getByText('Cedar Credit Union').click();
  await bank(page)
    .getByRole('button', { name: /Share Draft/ })
    .click();
  await press(page, 'Continue');
  await expect(page.getByRole('alert').getByText('First Name on account is required')).toBeVisible();
  await page.getByPlaceholder('First Name').fill('José');
  await page.getByPlaceholder('Last Name').fill("O'Neil");
  await press(page, 'Continue');
  await expect(page.getByText('A new payment method has been successfully created.')).toBeVisible();
  await expect(page.getByText("Jose O'Neil")).toBeVisible();
  expect(await services.requests({ operation: 'createPlaidLinkToken' })).toHaveLength(4);
  await press(page, 'Got it!');
  await expect(page.getByRole('button', { name: 'Payment Methods 3' })).toBeVisible();
});

const refusedBy = (langKey: string) => ({
  operation: 'createOneTimePayment',
  body: { data: null, errors: [{ message: langKey, extensions: { langKey } }] },
});

test('a payment continues after the bank required a login, and then found insufficient funds', async ({
  page,
  services,
}) => {
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await press(page, 'Pay Now');
  await press(page, 'Continue with Current');
  const pay = page.getByRole('button', { name: 'Make Payment' }).first();
  await expect(pay).toBeVisible();

  const [item] = (await services.state()).payment_accounts[id].plaid_items;
  await services.change({
    payment_accounts: {
      [id]: { plaid_items: [{ ...item, reauthRequired: true }], options: { plaidBalanceChecks: true } },
    },
  });
  await services.rule(refusedBy('PLAID_LOGIN_REQUIRED'));
  await pay.click();
  await expect(title(page, 'Reauthorization Needed')).toBeVisible();
  await page.getByTestId('accept-reauth').click();
  await press(page, 'Continue');
  await bank(page).getByText('Harbor Bank').click();
  await bank(page)
    .getByRole('button', { name: /Rainy Day Savings/ })
    .click();
  await expect(page.getByText(/instead be debited from Harbor Bank savings 7730\.$/)).toBeVisible();
  await press(page, 'Continue');
  await expect(page.getByText('7730', { exact: true })).toBeVisible(); // now selected for the payment

  await services.rule(refusedBy('PLAID_INSUFFICIENT_FUNDS'));
  await pay.click();
  await expect(page.getByText(/^A balance check of Bank Account 7730 has identified/)).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Add a New Method');
  await press(page, /^Bank Account/);
  await press(page, 'Manually Enter Bank Information');
  await fill(page, {
    ...owner,
    'Routing Number (9 digits)': '111000025',
    'Account Number': '12345',
    'Confirm Account Number': '12345',
  });
  await press(page, 'Continue');
  await expect(page.getByText('2345', { exact: true })).toBeVisible();
  await pay.click();
  await expect(page.getByText('Payment Confirmation#')).toBeVisible();

  const { methods } = (await services.state()).payment_accounts[id];
  const paidFrom = (await getInputs(services, 'createOneTimePayment')).map(
    (input) => (input as { post: { paymentMethodId: number } }).post.paymentMethodId,
  );
  const added = methods.find(({ bankName }: BankAccount) => bankName === owner['Bank Name']);
  expect(paidFrom.at(-1)).toBe(Number(added.id));
  expect(new Set(paidFrom).size).toBe(3); // the old account, its successor, and the new one
});
