import type { Page } from '@playwright/test';
import { chooseFile, expect, signIn, test } from './test';

// This time zone is ahead of every server's. A date that is converted to another time zone would show the day before.
const timezoneId = 'Pacific/Kiritimati';
test.use({ timezoneId });

const tomorrow = () =>
  new Date(Date.now() + 24 * 3600_000).toLocaleDateString('sv', { timeZone: timezoneId });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

async function openAccount(page: Page, email = 'resident@example.test') {
  await page.goto('/');
  await signIn(page, email);
  await press(page, 'Menu');
  await press(page, 'My Account');
  await expect(title(page, 'Personal Information')).toBeVisible();
}

async function edit(page: Page) {
  await press(page, 'Edit');
  await expect(field(page, 'Bio')).toBeVisible();
}

async function choosePicture(page: Page) {
  await press(page, 'Change picture');
  await chooseFile(page, 'Select from library');
}

test('the account and the days of the lease, whatever else its record holds', async ({ page, services }) => {
  const lease = { lease_start_date: '2023-07-01', lease_end_date: '2024-06-30T00:00:00Z' };
  await services.change({ users: { 101: { ...lease, phone_number: 5125550101, login: {} } } });
  await openAccount(page);
  await expect(page.getByText('Plant collector, early riser, third floor.')).toBeVisible();
  await expect(page.getByText('(512) 555-0101')).toHaveCount(2); // the resident's own, and the one for reminders
  await press(page, 'About Login');
  await expect(page.getByText('This is the name/email you use to sign in to your account')).toBeVisible();
  await press(page, 'Got it!');
  await page.getByText('View Lease Details').click();
  await expect(page.getByText('07-01-2023')).toBeVisible();
  await expect(page.getByText('06-30-2024')).toBeVisible();
});

test('what could not be loaded is never shown as absent, and can be asked for again', async ({
  page,
  services,
}) => {
  await services.rule({ path: '/api/users/101', status: 500, times: 0 });
  await services.rule({ operation: 'getPaymentReminder', status: 500 });
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await press(page, 'Menu');
  await press(page, 'My Account');
  await expect(page.getByText('Your account could not be loaded.')).toBeVisible();
  await services.rule({ path: '/api/users/101', status: 200, times: 0 }); // overrides the rule before
  await press(page, 'Try again');
  await expect(title(page, 'Personal Information')).toBeVisible();
  await expect(page.getByText(/^You do not currently have an active Payment Reminder/)).toHaveCount(0);
  await press(page, 'Try again');
  await expect(page.getByText('monthly')).toBeAttached();
});

test('a new picture and bio; the reminder is left alone', async ({ page, services }) => {
  await page.addInitScript(() => {
    const read = globalThis.createImageBitmap;
    const readSlowly = async (photo: Blob) => {
      await new Promise((done) => setTimeout(done, 1000)); // a phone's photo is large
      return read(photo);
    };
    Object.assign(globalThis, { createImageBitmap: readSlowly });
  });
  await openAccount(page);
  await edit(page);
  await field(page, 'Bio').fill('Bakes on Sundays.');
  await choosePicture(page);
  await press(page, 'Done');
  await expect(field(page, 'Bio')).toBeHidden();
  await expect(page.getByText('Bakes on Sundays.')).toBeVisible();

  const sent = (await services.requests()).filter(
    ({ method, path }) => method !== 'GET' && path.includes('/users/'),
  );
  expect(sent.map(({ method, path }) => `${method} ${path}`)).toEqual([
    'POST /api/users/101/upload',
    'PUT /api/users/101',
  ]);
  expect(sent[1]?.body).toEqual({
    user_metadata: { bio: 'Bakes on Sundays.' },
    login: 'resident',
    email: 'resident@example.test',
    phone_number: '5125550101',
  });
  expect(await services.requests({ operation: 'setPaymentReminder' })).toEqual([]);
});

test('a refused picture keeps the editor open and saves nothing else', async ({ page, services }) => {
  await openAccount(page);
  await edit(page);
  await choosePicture(page);
  await services.rule({ path: '/api/users/101/upload', status: 500 });
  await press(page, 'Done');
  await expect(page.getByText(/^Unable to update information\. Error: /)).toBeVisible();
  await expect(field(page, 'Bio')).toBeVisible();
  expect(await services.requests({ method: 'PUT', path: '/api/users/101' })).toEqual([]);
});

test('a refused reminder stays in the form, and nothing else is saved either', async ({ page, services }) => {
  await openAccount(page);
  await edit(page);
  await press(page, 'Add Secondary Email');
  await field(page, 'Secondary Email').fill('home@example.test');
  await field(page, 'Bio').fill('Bakes on Sundays.');
  const refused = { data: null, errors: [{ message: 'Try later' }] };
  await services.rule({ operation: 'setPaymentReminder', body: refused });
  await press(page, 'Done');
  await expect(page.getByText('Unable to update information. Error: Try later')).toBeVisible();
  await expect(field(page, 'Secondary Email')).toHaveValue('home@example.test');
  expect(await services.requests({ method: 'PUT', path: '/api/users/101' })).toEqual([]);
  await press(page, 'Done');
  await expect(page.getByText('Bakes on Sundays.')).toBeVisible();
  const getSaved = async () => (await services.state()).payment_reminders[101].altEmail;
  await expect.poll(getSaved).toBe('home@example.test');
});

test('reminders are switched off; a choice that can’t be saved goes back', async ({ page, services }) => {
  await openAccount(page);
  await press(page, 'Sending Status');
  const [sending, notSending] = ['Sending', 'Not Sending'].map((name) =>
    page.getByRole('radio', { name, exact: true }),
  );
  const refused = { data: null, errors: [{ message: 'Try later' }] };
  await services.rule({ operation: 'setPaymentReminder', body: refused, hold: 'answer' });
  await notSending?.click();
  await expect(notSending!).toBeChecked();
  await services.release('answer');
  await expect(page.getByText('Unable to update information. Error: Try later')).toBeVisible();
  await expect(sending!).toBeChecked();

  await notSending?.click();
  await expect(page.getByText(/^You do not currently have an active Payment Reminder/)).toBeAttached();
  const getSaved = async () => (await services.state()).payment_reminders[101]; // the screen changes before it is saved
  await expect
    .poll(getSaved)
    .toMatchObject({ remindersEnabled: false, frequency: 'M', mobile: '5125550101' });
});

test('a first reminder starts tomorrow, and goes to two different addresses', async ({ page, services }) => {
  await openAccount(page, 'payments@example.test');
  await edit(page);
  await expect(field(page, 'Email')).toHaveCount(2); // the resident's own, and the reminder's
  await field(page, 'Email').last().fill('sam@example.test');
  await press(page, 'Add Secondary Email');
  await expect(field(page, 'Secondary Email')).toBeFocused();
  await page.setViewportSize({ width: 390, height: 340 }); // as if the keyboard were open
  await expect(field(page, 'Secondary Email')).toBeInViewport({ ratio: 0.95 });
  await page.setViewportSize({ width: 390, height: 844 });
  await field(page, 'Secondary Email').fill('sam@example.test');
  await page.getByText('Select One').click();
  await press(page, 'quaterly');
  await press(page, 'Done');
  await expect(page.getByText('Emails should not be the same')).toHaveCount(2); // in the message and at the field
  await field(page, 'Secondary Email').fill('home@example.test');
  await press(page, 'Done');
  await expect(field(page, 'Bio')).toBeHidden();

  await expect(page.getByText('home@example.test')).toBeAttached();
  await expect(page.getByText('quaterly')).toBeAttached();
  await expect(page.getByText(tomorrow())).toBeAttached();
  const { payment_reminders } = await services.state();
  expect(payment_reminders[102]).toEqual({
    email: 'sam@example.test',
    altEmail: 'home@example.test',
    mobile: '',
    frequency: 'Q',
    dateToSend: tomorrow(),
    remindersEnabled: true,
  });
});

async function closeAccount(page: Page) {
  await edit(page);
  await press(page, 'Close my account');
  await page.getByRole('button', { name: 'Yes', exact: true }).dblclick();
}

test('closing the only account ends at the sign-in screens', async ({ page, services }) => {
  await openAccount(page, 'branded@example.test');
  await services.rule({ operation: 'deleteResident', drop: true }); // done, but its answer gets lost
  await closeAccount(page);
  await expect(title(page, 'Account Deactivated')).toBeVisible();
  await page.goBack();
  await expect(page.getByTestId('login_loginBtn')).toBeVisible();
  expect((await services.state()).users[105].status).toBe('closed');
  expect(await services.requests({ operation: 'deleteResident' })).toHaveLength(1);
});

test('closing an account leads to the linked one, whose way in was asked for before', async ({
  page,
  services,
}) => {
  await services.change({ properties: { 11: { info: { pms: 'domivo' } } } });
  await openAccount(page, 'linked@example.test');
  await closeAccount(page);
  await expect.poll(async () => (await services.state()).users[103].status).toBe('closed');
  await expect(page.getByRole('tab').first()).toBeVisible();
  await expect.poll(async () => services.requests({ path: '/api/users/104' })).not.toEqual([]);
  const steps = (await services.requests())
    .map(({ operation, path }) => operation ?? path)
    .filter((step) => /log-as|deleteResident|login/.test(step));
  expect(steps.slice(-3)).toEqual([
    '/api/resident/linked-accounts/log-as',
    'deleteResident',
    expect.stringMatching(/login/),
  ]);
});
