import type { Page } from '@playwright/test';
import { chooseFile, expect, expectAccessible, signIn, signOut, test } from './test';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first().click();
const tile = (page: Page, name: string) => page.getByTestId('propertyEntity').filter({ hasText: name });

async function openPortal(page: Page, email = 'resident@example.test') {
  await page.goto('/');
  await signIn(page, email);
  await page.getByRole('tab', { name: 'My Property' }).click();
  await expect(page.getByText('how can we help?')).toBeVisible();
}

test('the portal asks again at every return, and tells what is open', async ({ page, services }) => {
  await openPortal(page);
  await expect(tile(page, 'Maintenance')).toHaveText(/requests\s*2/);
  await expect(page.getByRole('button', { name: /^Start Move-in Checklist, due / })).toBeVisible();
  await tile(page, 'Maintenance').click();
  await expect(page.getByRole('tab', { name: 'My Property' })).toBeHidden();
  await services.change({
    work_orders: { 201: [] },
    checklists: { 101: { checklistStatus: 'In Progress' } },
  });
  const countReads = async () =>
    (await services.requests()).filter(({ path }) => path.startsWith('/checklist/ResidentCheckList/')).length;
  const before = await countReads();
  await press(page, 'Back');
  await expect(tile(page, 'Maintenance')).toHaveText(/requests\s*0/);
  await expect(page.getByText('Finish Move-in Checklist')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'My Property' })).toBeVisible();
  expect(await countReads()).toBe(before + 2); // without and with `checkAndSave`

  await services.rule({ path: '/checklist/ResidentCheckList/*', hold: 'checklist' });
  await page.reload();
  await expect(page.getByText('Finish Move-in Checklist')).toBeVisible(); // otherwise the tiles below would move later
});

test('rent is paid on the page of the property, in a tab that was opened by the press', async ({
  page,
  services,
  context,
}) => {
  await services.change({ default_settings: { native_payment: false } });
  await openPortal(page);
  await expect(tile(page, 'Payments')).toHaveText(/due in\s*6/);

  await services.rule({ path: '/api/users/payment-link', status: 404 });
  const closed = context.waitForEvent('page').then((tab) => tab.waitForEvent('close'));
  await tile(page, 'Payments').click();
  await expect(page.getByText(/^You don't have access to make payment\./)).toBeVisible();
  await closed;

  const tab = context.waitForEvent('page');
  await tile(page, 'Payments').click();
  await expect((await tab).getByRole('heading', { name: 'Pay Your Rent' })).toBeVisible();
  expect(await (await tab).evaluate(() => window.opener)).toBeNull();
});

test('a door code that comes after the sign-out is never shown to the next resident', async ({
  page,
  services,
}) => {
  await openPortal(page);
  await services.rule({ path: '/api/users/101/access-code', hold: 'code' });
  await tile(page, 'Building Access Code').click();
  await expect.poll(() => services.requests({ path: '/api/users/101/access-code' })).toHaveLength(1);
  await page.goBack();
  await signOut(page);

  await signIn(page, 'branded@example.test');
  await page.getByRole('tab', { name: 'My Property' }).click();
  await services.rule({ path: '/api/users/105/access-code', status: 500 });
  await tile(page, 'Building Access Code').click();
  await services.release('code');
  await expect(page.getByText('The access code could not be loaded.')).toBeVisible();
  await expect(page.getByText('1147#')).toHaveCount(0);
  await press(page, 'Try again');
  await expect(page.getByText('1347#')).toBeVisible();
});

async function addPhoto(page: Page, name: string, buffer?: Buffer) {
  await press(page, 'Add Photo');
  await chooseFile(page, 'Select from library', name, buffer);
}

async function choose(page: Page, question: string, ...answers: string[]) {
  await page.getByRole('combobox', { name: question }).click();
  for (const answer of answers) await press(page, answer);
}

test('at a gate with a poor connection the last door code helps, and says that it may be old', async ({
  page,
  services,
}) => {
  await openPortal(page);
  await tile(page, 'Building Access Code').click();
  await expect(page.getByText('1147#')).toBeVisible();
  await press(page, 'Got It');
  await services.change({ properties: { 11: { access_code: { access_code: '2258#' } } } });
  await services.rule({ path: '/api/users/*/access-code', hold: 'code', status: 500 });
  await tile(page, 'Building Access Code').click();
  await expect(page.getByText('Checking for a newer code…')).toBeVisible();
  await expect(page.getByText('1147#')).toBeVisible();
  await services.release('code');
  await expect(page.getByText('Unable to check for a newer code. This one may have changed.')).toBeVisible();
  await press(page, 'Got It');
  await tile(page, 'Building Access Code').click();
  await expect(page.getByText('2258#')).toBeVisible();
  await expect(page.getByText(/may have changed/)).toBeHidden();
});

test('a request whose second photo fails arrives once, with both photos', async ({ page, services }) => {
  await openPortal(page);
  await tile(page, 'Maintenance').click();
  const submit = page.getByTestId('workOrder_submitBtn');
  await expect(submit).toBeDisabled();
  await page.getByRole('textbox', { name: 'Describe Issue' }).fill('The sink drips.');
  await choose(page, 'Category', 'Electrical', 'Other');
  await expect(page.getByText('Electrical - Other')).toBeVisible();
  await choose(page, 'Which room?', 'Kitchen');
  await expect(submit).toBeDisabled(); // the kitchen adds a question that has to be answered
  await choose(page, 'What needs attention?', 'Sink');
  await choose(page, 'Which room?', 'Bathroom');
  await expect(submit).toBeDisabled(); // the bathroom has its own choices
  await choose(page, 'What needs attention?', 'Shower');
  await page.getByRole('switch', { name: 'Pets at home?' }).click();
  await page.getByRole('textbox', { name: 'What should we know about them?' }).fill('A shy cat.');
  await addPhoto(page, 'huge.png', Buffer.alloc(10_000_001));
  await expect(page.getByText(/^Oops! It looks like you are attempting to upload a file/)).toBeVisible();
  await addPhoto(page, 'large.png', Buffer.alloc(10_000_000));
  await addPhoto(page, 'first.png');
  await page.getByRole('button', { name: 'Remove photo 1' }).dblclick(); // the second click mustn't hit the next photo
  await addPhoto(page, 'second.png');

  const uploads = '/work-orders/units/201/work_order/4/upload';
  await services.rule({ path: uploads, delay: 0 });
  await services.rule({ path: uploads, status: 500 });
  await submit.click();
  await expect(
    page.getByText(/^Your work order has been created, but some photos were not sent\. Error: /),
  ).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Describe Issue' })).not.toBeEditable();
  const { x } = (await page.getByRole('textbox', { name: 'Describe Issue' }).boundingBox()) ?? {};
  expect(x).toBeGreaterThan(0); // the focus hasn't moved the page aside
  await submit.dblclick();

  await expect(page.getByText('Your work order has been created.')).toBeVisible();
  await expect(page.getByText('The sink drips.')).toBeVisible(); // in the history
  const sent = (await services.requests({ service: 'workOrders', method: 'POST' })).map(
    ({ path, status }) => [path, status],
  );
  expect(sent).toEqual([
    ['/work-orders/units/201/work_order', 200],
    [uploads, 200],
    [uploads, 500],
    [uploads, 200],
  ]);
  const { work_orders } = await services.state();
  expect(work_orders[201][0]).toMatchObject({
    message: 'The sink drips.',
    answers: [
      { name: 'category', id: 'Electrical' },
      { name: 'sub_category', id: '29' },
      { name: 'room', id: '42' },
      { name: 'item', id: '54' },
      { name: 'priority', id: '62' },
      { name: 'permission_to_enter', id: 'true' },
      { name: 'pets', id: 'true' },
      { name: 'pet_notes', id: 'A shy cat.' },
    ],
    photos: [expect.any(String), expect.any(String)],
  });

  await page.getByRole('tab', { name: 'submit new' }).click();
  await submit.click();
  await expect(page.getByText('Please fill out the form!')).toBeVisible();
});

test('a link opens a package, with its code for the locker and the way back', async ({ page, services }) => {
  await page.goto(`/?link=${encodeURIComponent('diradevorozazo://property/packages/7')}`);
  await signIn(page, 'resident@example.test');
  await expect(page.getByRole('img', { name: 'QR code of the access code 804 226' })).toBeVisible();
  await page.getByRole('tab', { name: 'history' }).click();
  await expect(page.getByText('by Dana Whitlock')).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('tab', { name: 'returned' })).toBeVisible();
  await page.getByRole('tab', { name: 'on hold' }).click();
  await services.rule({ path: '/api/packages/5', status: 500, hold: 'package' });
  await press(page, /^A\. Rivera/);
  await expect(page.getByRole('button', { name: 'Back' }).last()).toBeVisible(); // while it loads
  await services.release('package');
  await expect(page.getByText(/^Unable to get package info\. Error: /)).toBeVisible();
  await press(page, 'Try again');
  await expect(page.getByText('This package has no photos')).toBeVisible();
  await services.change({ packages: { 5: { status: 'delivered' } } }); // the package was picked up
  await press(page, 'Back');
  await expect(page.getByText('There are currently no packages on hold')).toBeVisible();
  await press(page, 'Back');
  await expect(tile(page, 'Maintenance')).toBeVisible();
});

test('a parcel that is pressed while the list still scrolls leaves the list where it was', async ({
  page,
  services,
}) => {
  const { packages } = await services.state();
  const many = Array.from({ length: 99 }, (_, at) => [
    at + 100,
    { ...packages[8], id: at + 100, tracking_number: at },
  ]);
  await services.change({ packages: Object.fromEntries(many) });
  await page.goto('/property/packages');
  await signIn(page, 'resident@example.test');
  const parcel = (number: number) => page.getByRole('button', { name: `#${number}`, exact: false });
  await parcel(40).scrollIntoViewIfNeeded();
  await parcel(80).evaluate((row: HTMLElement) => {
    row.scrollIntoView();
    requestAnimationFrame(() => row.click());
  });
  await expect(page.getByRole('button', { name: 'Open the picture' })).toBeVisible();
  await page.waitForTimeout(300); // the list takes a moment to notice that nothing scrolls any more
  await press(page, 'Back');
  await expect(parcel(80)).toBeInViewport();
});

test('a request goes without answers when the questions can’t be read', async ({ page, services }) => {
  await services.rule({ path: '/work-orders/units/201/work_order/options', status: 500 });
  await services.rule({ method: 'GET', path: '/work-orders/units/201/work_order', status: 500 });
  await page.goto('/property/work-order?WORK_ORDER_TAB_INDEX=1');
  await signIn(page, 'resident@example.test');
  await expect(page.getByText('Your work orders could not be loaded.')).toBeVisible();
  await press(page, 'Try again');
  await expect(page.getByText('The bathroom fan rattles.')).toBeVisible();
  await page.getByRole('tab', { name: 'submit new' }).click();
  await page.getByRole('textbox', { name: 'Describe Issue' }).fill('The lift is stuck.');
  await services.rule({ method: 'POST', path: '/work-orders/*', lag: 1000 });
  await page.getByTestId('workOrder_submitBtn').click();
  await page.getByRole('tab', { name: 'history' }).click(); // without waiting for the answer
  await expect(page.getByText(/^Submitted Today/)).toBeVisible();
  await expect(page.getByText('The lift is stuck.')).toBeVisible();
  const body = { message: 'The lift is stuck.', user_id: 101, pms_options: [] };
  await expect
    .poll(() => services.requests({ service: 'workOrders', method: 'POST' }))
    .toEqual([expect.objectContaining({ body })]);
  await page.getByRole('tab', { name: 'submit new' }).click();
  const description = page.getByRole('textbox', { name: 'Describe Issue' });
  await description.fill('The lift is stuck again.');
  await press(page, 'Try again');
  await expect(page.getByRole('combobox', { name: 'Category' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Add Photo' })).toBeVisible();
  await expect(description).toHaveValue('The lift is stuck again.');
});

test('the text of a work order that is left while it is sent stays until it has arrived, and no longer', async ({
  page,
  services,
}) => {
  await services.rule({ path: '/work-orders/units/201/work_order/options', status: 500, times: 0 });
  await openPortal(page);
  await tile(page, 'Maintenance').click();
  const description = page.getByRole('textbox', { name: 'Describe Issue' });
  const submit = page.getByTestId('workOrder_submitBtn');
  await description.fill('The tap drips.');
  await services.rule({ method: 'POST', path: '/work-orders/*', hold: 'order' });
  await submit.click();
  await press(page, 'Back');
  await tile(page, 'Maintenance').click();
  await expect(description).toHaveValue('The tap drips.');
  await submit.click();
  await expect(page.getByText('This is still being sent. Please wait a moment.')).toBeVisible();
  await services.release('order');
  await expect(page.getByText('Your work order has been created.')).toBeVisible();
  await expect(description).toHaveValue(''); // otherwise it would be sent again
});

test('everybody can read and use every screen of the property', async ({ page }) => {
  await openPortal(page);
  await expectAccessible(page);
  const screens = {
    'access-code': 'Got It',
    'work-order': 'Need Help Now?',
    packages: /^J\. Rivera/,
    'packages/7': 'Back',
    'packages/8': 'Open the picture',
    registration: /^Miso/,
  };
  for (const [address, button] of Object.entries(screens)) {
    await page.goto(`/property/${address}`);
    await expect(page.getByRole('button', { name: button }).first()).toBeVisible();
    await expectAccessible(page);
  }
  await press(page, /^Miso/);
  await expect(page.getByText('Delete Pet')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Edit');
  await expectAccessible(page);
  await page.goto('/property/work-order');
  await press(page, 'Need Help Now?');
  await expectAccessible(page);
});
