import type { Page } from '@playwright/test';
import { expect, expectAccessible, signIn, test } from './test';

const id = 102;
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const refused = (message: string, extensions = {}) => ({ data: null, errors: [{ message, extensions }] });

async function openCreditReporting(page: Page) {
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await press(page, 'Credit Reporting');
}

/** Opens Lookback from the payments home, without Flexible Rent, whose advert would come first. */
async function openLookBack(
  page: Page,
  services: { change: (state: object) => Promise<unknown> },
  credit_reporting: object,
) {
  const account = { credit_reporting: { lookBackEligible: true, ...credit_reporting } };
  await services.change({ payment_accounts: { [id]: { options: { flexPay: false }, ...account } } });
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await page.getByRole('button', { name: /^Include Past Payments/ }).click();
}

const getInput = ({ body }: { body?: unknown }) =>
  (body as { variables: { input: Record<string, unknown> } }).variables.input;

const thisYear = new Date().getUTCFullYear();
const lastYear = thisYear - 1;
const reported = (...dates: string[]) => dates.map((updated_at) => ({ updated_at }));
const lookedBack = (...dates: string[]) => dates.map((trans_date) => ({ trans_date }));
const isBought = { purchaseDetails: { purchaseDate: '2026-03-04' } };

const standings = [
  {
    says: "You're all set up with credit reporting",
    years: [`${thisYear}: nothing reported`],
  },
  {
    says: 'You are enrolled in Lookback.',
    credit_reporting: isBought,
    years: [`${thisYear}: nothing reported`],
  },
  {
    says: 'Month of Payment',
    reported_months: reported(`${lastYear}-03-01`, `${lastYear}-03-31T23:59:00Z`),
    years: [`${lastYear}: March reported`, `${thisYear}: nothing reported`],
  },
  {
    says: 'We’ve reported recent and historical payments',
    credit_reporting: isBought,
    reported_months: reported(`${lastYear}-03-01`, `${lastYear}-04-01`),
    look_back_months: lookedBack(`${lastYear - 1}-12-01`, `${lastYear}-03-01`, `${thisYear + 1}-01-01`),
    years: [
      `${lastYear - 1}: December reported`,
      `${lastYear}: March, April reported`,
      `${thisYear}: nothing reported`,
    ],
  },
];
for (const { says, years, credit_reporting, ...months } of standings)
  test(`the reported months: ${says}`, async ({ page, services }) => {
    const active = { levelCreditOptInState: 'active', ...credit_reporting };
    await services.change({ payment_accounts: { [id]: { credit_reporting: active, ...months } } });
    await openCreditReporting(page);
    await expect(page.getByText(says, { exact: true })).toBeVisible();
    const shown = page.getByRole('img', { name: / reported$/ });
    await expect(shown).toHaveCount(years.length);
    for (const [index, year] of years.entries()) await expect(shown.nth(index)).toHaveAccessibleName(year);
    await expectAccessible(page);
  });

test('opting out of credit reporting, with a refusal first, and opting in again', async ({
  page,
  services,
}) => {
  await services.change({
    payment_accounts: { [id]: { credit_reporting: { levelCreditOptInState: 'active' } } },
  });
  await services.rule({ operation: 'creditReportingOptout', body: refused('Not today') });
  await services.rule({ operation: 'getReportedLevelCreditTrans', status: 500 });
  await services.rule({ operation: 'getLookBackTrans', status: 500, times: 0 }); // hides no reported month
  await openCreditReporting(page);
  await expect(page.getByText('Your reported months could not be loaded.')).toBeVisible(); // not "nothing reported"
  await press(page, 'Try again');
  await expect(title(page, 'Check back to see your progress')).toBeVisible();
  for (const outcome of ['Unable to opt out from credit reporting. Error: Not today', 'Success!']) {
    await press(page, 'Deactivate Credit Reporting');
    await press(page, 'Yes, deactivate');
    await expect(page.getByText(outcome).last()).toBeVisible();
  }
  await expect(page.getByText('You have successfully deactivated credit reporting')).toBeVisible();
  await expect(page.getByText(/^You are NOT reporting/)).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Reactivate');
  await expect(title(page, 'Check back to see your progress')).toBeVisible();
});

const ssn = '123456789';

async function fillPerson(page: Page, names: Record<string, string>) {
  for (const [name, value] of Object.entries(names)) await page.getByLabel(name, { exact: true }).fill(value);
}

async function chooseState(page: Page, field: string) {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByText('Arizona', { exact: true }).click();
}

async function fillLevelCreditForm(page: Page) {
  await fillPerson(page, {
    'First Name': 'Sam',
    'Last Name': 'Rivera',
    Birthdate: '04051990',
    SSN: ssn,
    'Confirm SSN': ssn,
    Address: '100 Congress Ave',
    Zip: '78701',
    City: 'Austin',
  });
  await page.getByRole('checkbox', { name: 'I am on a month to month lease' }).click();
  await chooseState(page, 'State');
  await page.getByRole('checkbox', { name: /^I agree to LevelCredit’s/ }).click();
}

test('signing up with LevelCredit, after its terms failed to load and a refusal', async ({
  page,
  services,
}) => {
  const optIns = async () => (await services.requests({ operation: 'creditReportingOptin' })).map(getInput);
  await openCreditReporting(page);
  await services.rule({ path: '/api/terms-and-conditions/latest', status: 500, times: 2 });
  await press(page, 'Sign Up');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await fillLevelCreditForm(page);
  await expectAccessible(page);

  async function confirm() {
    await press(page, 'Submit');
    await expect(page.getByText('•••••6789')).toBeVisible();
    await expect(page.getByText('4/5/1990')).toBeVisible();
    await expect(page.getByText(ssn)).toHaveCount(0);
    await press(page, 'Continue');
  }
  await page.getByLabel('Confirm SSN').fill('987654321');
  await confirm();
  await expect(page.getByText('SSN must match').first()).toBeVisible();
  await page.getByLabel('Confirm SSN').fill(ssn);

  await confirm();
  await expect(page.getByText(/^Unable to accept terms and conditions\. Error: /)).toBeVisible();
  expect(await optIns()).toHaveLength(0);

  await services.rule({ operation: 'creditReportingOptin', body: refused('No such person') });
  await confirm();
  await expect(page.getByText('Unable to opt in to credit reporting. Error: No such person')).toBeVisible();
  await services.rule({ operation: 'creditReportingOptin', drop: true }); // done, but its answer gets lost
  await confirm();
  await expect(page.getByText('You have successfully opted into credit reporting')).toBeVisible();
  await expect(page.getByText('100 Congress Ave')).toBeVisible();

  const sent = await optIns();
  expect(sent).toHaveLength(2);
  expect(sent[1]).toEqual({
    firstName: 'Sam',
    lastName: 'Rivera',
    ssn,
    birthDate: expect.stringMatching(/^1990-04-05T00:00:00\.000[+-]\d\d:\d\d$/),
    email: 'payments@example.test',
    leaseMonthToMonth: true,
    address: '100 Congress Ave',
    address2: '',
    city: 'Austin',
    state: 'AZ',
    postalCode: '78701',
  });
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(ssn);
  await press(page, 'Back');
  await expect(page.getByText('Scheduled Payments')).toBeVisible();
});

test('signing up for the property’s own reporting, with a prefilled form', async ({ page, services }) => {
  const address = { address: '100 Congress Ave', address2: 'Apt 4', city: 'Austin', state: 'TX' };
  const creditReportingDetails = { firstName: 'Sam', address, leaseEndDate: '2027-08-31' };
  await openLookBack(page, services, { levelCreditEligible: false, creditReportingDetails });
  await press(page, 'Purchase');
  await page.getByRole('switch', { name: 'Credit Reporting' }).click();
  await fillPerson(page, {
    'Last Name': 'Rivera',
    'Payer Social Security #': ssn,
    'Confirm Payer SSN': ssn,
    'Date Of Birth': '02301990',
    'Payer Home Zip': '7870',
  });
  const save = page.getByRole('button', { name: 'Save' });
  await expect(save).toBeDisabled(); // there is no 30th of February
  await page.getByLabel('Date Of Birth').fill('02281990');
  await save.click();
  await expect(page.getByText('Invalid Zip code')).toBeVisible();
  await expectAccessible(page);
  await page.getByLabel('Payer Home Zip').fill('78701');
  await save.click();
  await expect(page.getByText('You have successfully opted into credit reporting')).toBeVisible();
  const sent = await services.requests({ operation: 'creditReportingOptin' });
  expect(sent.map(getInput)).toEqual([
    {
      firstName: 'Sam',
      lastName: 'Rivera',
      ssn,
      birthDate: expect.stringMatching(/^1990-02-28T00:00:00/),
      address: '100 Congress Ave Apt 4',
      city: 'Austin',
      state: 'TX',
      postalCode: '78701',
      leaseEndDate: '2027-08-31',
    },
  ]);
});

const card = {
  'Name on Card': 'Sam Rivera',
  'Card Number': '4242424242424242',
  Expiration: '1328',
  CVV: '123',
  'Billing Address': '100 Congress Ave',
  Zip: '78701',
  City: 'Austin',
};

async function fillCard(page: Page) {
  await fillPerson(page, card);
  await chooseState(page, 'Payer Home State');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await expect(page.getByText('Expiration Date is Invalid')).toBeVisible();
  await page.getByLabel('Expiration').fill('1228');
}

test('the look-back is bought once, even when the resident leaves the form and returns', async ({
  page,
  services,
}) => {
  const purchases = () => services.requests({ operation: 'purchaseLookBack' });
  await services.rule({
    operation: 'purchaseLookBack',
    body: refused('Refused', { details: [{ message: 'The card was declined' }] }),
  });
  await openLookBack(page, services, { levelCreditOptInState: 'active' });
  await expectAccessible(page);
  await press(page, 'Purchase');
  await fillCard(page);
  await expectAccessible(page);
  await press(page, 'Submit');
  await expect(page.getByText('The card was declined')).toBeVisible();

  await services.rule({ operation: 'purchaseLookBack', hold: 'purchase' });
  await press(page, 'Submit');
  await expect.poll(async () => (await purchases()).length).toBe(2);
  await press(page, 'Cancel');
  await press(page, 'Purchase');
  await fillCard(page);
  await press(page, 'Submit');
  await services.release('purchase');
  await expect
    .poll(async () => (await services.state()).payment_accounts[id].look_back_months.length)
    .toBe(24);
  await expect(page.getByText('You are enrolled in Lookback.')).toBeVisible(); // although the form was closed
  await expect(title(page, 'Lookback')).toBeVisible(); // the answer to the first form opens no page
  await press(page, 'Submit');

  await expect(title(page, 'Thank You!')).toBeVisible();
  await expect(page.getByText('You are enrolled in Lookback.')).toHaveCount(1); // without a second confirmation
  await expect(page.getByText('You are reporting your payments with LevelCredit.')).toHaveCount(0);
  await expectAccessible(page);
  const sent = (await purchases()).map(getInput);
  expect(sent).toHaveLength(2);
  expect(sent[1]).toEqual({
    nameOnCard: 'Sam Rivera',
    cardNumber: '4242424242424242',
    expiration: '2028-12-01 00:00:00',
    cvv: '123',
    addressLine1: '100 Congress Ave',
    addressLine2: null,
    zip: '78701',
    city: 'Austin',
    state: 'AZ',
  });
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(card['Card Number']);
  await press(page, 'Go Now!');
  await expect(page.getByText('Lookback Payments')).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByText('Scheduled Payments')).toBeVisible();
});

test('signing up before a look-back leads on to it, and “back” never opens the form again', async ({
  page,
  services,
}) => {
  await openLookBack(page, services, {});
  await press(page, 'Purchase');
  await fillLevelCreditForm(page);
  await page.getByRole('checkbox', { name: 'I am on a month to month lease' }).click();
  await page.getByRole('combobox', { name: 'Lease End Date' }).click();
  await press(page, 'Done');
  await press(page, 'Submit');
  await press(page, 'Continue');
  await expect(title(page, 'Lookback')).toBeVisible();
  const [optIn] = (await services.requests({ operation: 'creditReportingOptin' })).map(getInput);
  expect(optIn?.leaseEndDate).toMatch(/^\d{4}-\d\d-\d\dT00:00:00\.000[+-]\d\d:\d\d$/);
  expect(optIn).not.toHaveProperty('leaseMonthToMonth');
  await fillCard(page);
  await press(page, 'Submit');
  await expect(page.getByText('You are reporting your payments with LevelCredit.')).toBeVisible();
  await press(page, 'Go Now!');
  await press(page, 'Back');
  await expect(page.getByText('Scheduled Payments')).toBeVisible();
});
