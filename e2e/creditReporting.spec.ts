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

test('credit reporting is left, unless that is refused, and taken up again', async ({ page, services }) => {
  await services.change({
    payment_accounts: { [id]: { credit_reporting: { levelCreditOptInState: 'active' } } },
  });
  await services.rule({ operation: 'creditReportingOptout', body: refused('Not today') });
  await openCreditReporting(page);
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
  await page.getByText('Texas', { exact: true }).click();
}

async function fillLevelCreditForm(page: Page) {
  await fillPerson(page, {
    'First Name': 'Sam',
    'Last Name': 'Rivera',
    SSN: ssn,
    'Confirm SSN': ssn,
    Address: '100 Congress Ave',
    Zip: '78701',
    City: 'Austin',
  });
  await page.getByRole('combobox', { name: 'Birthdate' }).click();
  await page.getByRole('button', { name: /choose another year/ }).click();
  await page.getByText('1990', { exact: true }).click();
  await page.getByText(/^Apr/).click();
  await page.getByRole('button', { name: 'April 5, 1990' }).click();
  await page.getByText(/^(Confirm|Done|OK)$/).click();
  await page.getByRole('checkbox', { name: 'I am on a month to month lease' }).click();
  await chooseState(page, 'State');
  await page.getByRole('checkbox', { name: /^I agree to LevelCredit’s/ }).click();
}

test('signing up with LevelCredit shows of the social security number only its end', async ({ page }) => {
  await openCreditReporting(page);
  await press(page, 'Sign Up');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await fillLevelCreditForm(page);
  await press(page, 'Submit');
  await expect(page.getByText('•••••6789')).toBeVisible();
  await expect(page.getByText(ssn)).toHaveCount(0);
});
