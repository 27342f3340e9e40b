import type { Page } from '@playwright/test';
import { expect, expectAccessible, openFrame, signIn, signOut, test } from './test';

const id = 102;
const press = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: typeof name === 'string' })
    .first()
    .click();
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const pressOnPartnersPage = async (page: Page, name: string) =>
  (await openFrame(page, 'Flexible Rent')).getByRole('button', { name }).click();
const advert = /^Learn More$/;

async function openHome(page: Page, email = 'payments@example.test') {
  await page.goto('/');
  await signIn(page, email);
}

async function fillAddress(page: Page) {
  await field(page, 'Address').fill('100 Congress Ave');
  await field(page, 'City').fill('Austin');
  await page.getByRole('combobox', { name: 'State' }).click();
  await page.getByText('Texas', { exact: true }).click();
  await field(page, 'Zip Code').fill('78701');
}

type Requests = { requests: (match: object) => Promise<{ body?: unknown }[]> };
const inputsOf = async (services: Requests, operation: string) =>
  (await services.requests({ operation })).map(
    ({ body }) => (body as { variables: { input: unknown } }).variables.input,
  );

test('from the advert to enrolled, without paying twice from then on', async ({ page, services }) => {
  const rent = { id: 7, paymentMethod: 'Visa 4242', frequency: 'MONTHLY', debitDay: 1, maxLimit: null };
  await services.change({ payment_accounts: { [id]: { variable_autopays: [rent] } } });
  await services.rule({ operation: 'getAutopays', status: 500 }); // they are read again while the resident joins
  await openHome(page);
  await press(page, advert);

  await press(page, 'Confirm & Continue');
  for (const missing of ['Address', 'City', 'State', 'Zip Code'])
    await expect(page.getByText(`${missing} is required`)).toBeVisible();
  await fillAddress(page);
  await field(page, 'Zip Code').fill('787010');
  await expect(page.getByText('Invalid Zip code')).toBeVisible();
  await expectAccessible(page);
  await field(page, 'Zip Code').fill('78701-1234');
  await field(page, 'Email').fill('sam@example.test');
  expect(await inputsOf(services, 'updateResident')).toEqual([]);
  await services.rule({ operation: 'updateResident', body: { data: null, errors: [{ message: 'No' }] } });
  await press(page, 'Confirm & Continue');
  await expect(page.getByText(/^Error updating information/)).toBeVisible();
  await expect(field(page, 'Zip Code')).toHaveValue('78701-1234');
  await press(page, 'Confirm & Continue');

  const stale = { path: '/flex-rent/best-egg-resident-status/*', body: { status: 'None' }, times: 0 };
  await services.rule(stale); // the partner's status is updated late
  await pressOnPartnersPage(page, 'Sign up');
  expect((await inputsOf(services, 'updateResident')).slice(1)).toEqual([
    {
      id,
      patch: {
        contactEmail: 'sam@example.test',
        homeAddress: {
          address: '100 Congress Ave',
          address2: '',
          city: 'Austin',
          state: 'TX',
          postalCode: '78701-1234',
        },
      },
    },
  ]);

  await expect(title(page, 'You have an existing auto pay')).toBeVisible();
  await expect(page.getByText('My Full Balance')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Cancel Harbor Bank 4821');
  await press(page, 'Don’t cancel Harbor Bank 4821');
  await press(page, 'Skip Harbor Bank 4821');
  await press(page, 'Cancel Visa 4242');
  await expectAccessible(page);
  await press(page, 'Update Auto Pay');

  await expect(page.getByText('You have successfully enrolled in Best Egg Flexible Rent')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Best Egg \| Flexible Rent: Active/ })).toBeVisible();
  await page.getByRole('button', { name: 'Refresh' }).focus();
  await page.keyboard.press('Enter');
  await expect
    .poll(() => services.requests({ path: '/flex-rent/best-egg-resident-status/102' }))
    .toHaveLength(2);
  await expect(page.getByRole('button', { name: advert })).toHaveCount(0);
  const getAutopays = async () => {
    const { fixed_autopays, variable_autopays } = (await services.state()).payment_accounts[id];
    return { skipped: fixed_autopays[0].skipped, variable_autopays };
  };
  await expect.poll(getAutopays).toEqual({ skipped: true, variable_autopays: [] });
  const [fixed] = (await services.state()).payment_accounts[id].fixed_autopays;
  expect(await inputsOf(services, 'skipAutopay')).toEqual([{ id: Number(fixed.id), type: 'Fixed' }]);
  expect(await inputsOf(services, 'cancelAutopay')).toEqual([{ id: 7, type: 'Variable' }]);
});

test('joining while paying asks about autopays too, and the payment goes on; the next one asks first', async ({
  page,
  services,
}) => {
  await openHome(page);
  await press(page, 'Pay Now');
  await press(page, 'Use Flexible Rent');
  await services.rule({
    operation: 'updateResident',
    body: { data: null, errors: [{ message: 'Not now' }] },
  });
  await fillAddress(page);
  await press(page, 'Confirm & Continue');
  await expect(page.getByText('Error updating information: Error: Not now')).toBeVisible();
  await press(page, 'Go Back');

  await press(page, 'View all Payment Options');
  await expectAccessible(page);
  await press(page, 'Sign Up for Flexible Rent');
  await fillAddress(page);
  await press(page, 'Confirm & Continue');
  await pressOnPartnersPage(page, 'Sign up');
  await expect(title(page, 'You have an existing auto pay')).toBeVisible();
  await press(page, 'Continue With No Changes');
  await expect(page.getByText('You have successfully enrolled in Best Egg Flexible Rent')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Sign Up for Flexible Rent' })).toHaveCount(0);
  await press(page, 'Back');
  await expect(page.getByRole('button', { name: 'Use Flexible Rent' })).toHaveCount(0);
  await press(page, 'Back');

  const question = title(page, 'Are you sure you want to make another payment with Tolva?');
  await press(page, 'Pay Now');
  await expect(question).toBeVisible();
  const partner = await openFrame(page, 'Flexible Rent');
  await expect(partner.getByRole('button', { name: 'See all payments' })).toBeVisible();
  await expectAccessible(page);
  await press(page, 'No, Go Back');
  await press(page, 'Pay Now');
  await press(page, 'Yes, Make Another Payment');
  await expect(page.getByRole('button', { name: 'Continue with Current' })).toBeVisible();
});

test('the next resident on the same phone doesn’t get the last one’s address', async ({ page, services }) => {
  const first = '2100 Larkspur Way';
  const stored = () => page.evaluate(() => JSON.stringify(localStorage));
  await openHome(page, 'resident@example.test');
  await page.getByRole('tab').first().waitFor();
  await page.goto('/property/payments');
  await press(page, advert);
  await pressOnPartnersPage(page, 'Not now'); // by now the app has read the address
  await expect(page.getByRole('button', { name: advert })).toBeVisible();
  await expect.poll(stored).toContain(first);

  await page.goto('/');
  await signOut(page);
  await expect.poll(stored).not.toContain(first);
  await services.rule({ operation: 'getResident', hold: 'address' });
  await signIn(page, 'payments@example.test');
  await press(page, advert);
  await expect(title(page, 'Sign up for Flexible Rent')).toBeVisible();
  await press(page, 'Close'); // works even while the page loads
  await press(page, advert);
  await services.release('address');
  await expect(field(page, 'Address')).toHaveValue('');
  await expect(field(page, 'Email')).toHaveValue('payments@example.test');
});
