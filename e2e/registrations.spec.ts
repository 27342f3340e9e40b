import type { Locator, Page } from '@playwright/test';
import { chooseFile, expect, signIn, test } from './test';

// This time zone is behind every server's. A day that is converted to another time zone would become another day.
test.use({ timezoneId: 'Pacific/Honolulu' });

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first().click();
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const row = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });

async function openRegistrations(page: Page, tab = 'pets') {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'My Property' }).click();
  await press(page, 'Pets, Vehicles and Visitors');
  await page.getByRole('tab', { name: tab }).click();
}

async function add(page: Page, kind: string) {
  await press(page, 'More');
  await page.getByRole('menuitem', { name: `Add ${kind}` }).click();
}

async function choose(page: Page, name: string, choice: string) {
  await page.getByRole('combobox', { name, exact: true }).click();
  await press(page, choice);
}

async function pickDay(page: Page, name: string, day: number) {
  await page.getByRole('combobox', { name, exact: true }).click();
  await page.getByTestId(new RegExp(`^day-.*-${day}$`)).click();
  await press(page, 'Done');
  await expect(page.getByRole('combobox', { name, exact: true })).toHaveText(new RegExp(`/${day}/`));
}

async function pullWithMouse(page: Page, pulled: Locator) {
  const { x, y, width, height } = (await pulled.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const middle = y + height / 2;
  await page.mouse.move(x + 0.8 * width, middle);
  await page.mouse.down();
  await page.mouse.move(x + 0.4 * width, middle, { steps: 10 });
  await page.mouse.up();
}

async function drawPhoto(page: Page, width: number, height: number) {
  const address = await page.evaluate(
    (size) => Object.assign(document.createElement('canvas'), size).toDataURL(),
    { width, height },
  );
  return Buffer.from(address.replace(/^.*,/, ''), 'base64');
}

/** Returns the width and height of a saved photo. `kept` is its address as the services store it. */
const measure = (page: Page, kept: string) =>
  page.evaluate(
    async (path) => {
      const { width, height } = await createImageBitmap(await (await fetch(path)).blob());
      return [width, height];
    },
    kept.replace('services:', ''),
  );

test('a pet is registered, changed after a refusal that lost nothing, and deleted', async ({
  page,
  services,
}) => {
  await openRegistrations(page);
  await services.rule({ path: '*/registration/pet/types', status: 500 }); // asked again when the field is opened
  await add(page, 'Pet');
  await chooseFile(page, 'photo library', 'photo.png', await drawPhoto(page, 3000, 1000));
  await field(page, 'Pet Name').fill('Waffles');
  await choose(page, 'Type', 'Dog');
  await pickDay(page, 'Birthday', 15);
  await page.getByRole('combobox', { name: 'Color' }).click();
  await page.getByRole('checkbox', { name: 'White' }).click();
  await page.keyboard.press('Escape'); // only "Done" closes the sheet
  await page.getByRole('checkbox', { name: 'Black' }).click();
  await press(page, 'Done');
  await field(page, 'Weight (lbs)').fill('12.7');
  await page.getByRole('radio', { name: 'No' }).first().click();
  await press(page, 'Submit');

  await expect(page.getByText('Delete Pet')).toBeVisible();
  await expect(page.getByText('Pending').last()).toBeVisible();
  await expect(page.getByText(/^\d+\/15\/\d\d$/)).toBeVisible();
  const [created] = await services.requests({ method: 'POST', path: '/api/properties/11/registration/pet' });
  expect(created).toMatchObject({
    body: { name: 'Waffles', type: 'dog', color: ['white', 'black'], weight: '12', housebroken: 'false' },
  });
  const { pets } = await services.state();
  expect(await measure(page, pets[101].photo_url)).toEqual([1024, 341]);
  expect(created?.body).not.toHaveProperty('therapy');

  await page.getByRole('button', { name: 'Edit', exact: true }).dblclick(); // the second click must not press "Save"
  await press(page, 'Save'); // nothing was changed, and nothing is sent
  await press(page, 'Edit');
  await field(page, 'Pet Name').fill('Pancake');
  await services.rule({ method: 'PUT', status: 500 });
  await press(page, 'Save');
  await expect(page.getByText(/^Unable to update pet registration\. Error: /)).toBeVisible();
  await expect(field(page, 'Pet Name')).toHaveValue('Pancake');
  await press(page, 'Save');
  await expect(page.getByText('Pancake')).toBeVisible();
  const updates = await services.requests({ method: 'PUT' });
  expect(updates.map(({ body }) => body)).toEqual([{ name: 'Pancake' }, { name: 'Pancake' }]);

  await press(page, 'Delete Pet');
  await expect(row(page, 'Miso')).toBeVisible(); // back at the list
  await expect(row(page, 'Pancake')).toHaveCount(0);
  expect(Object.keys((await services.state()).pets)).toEqual(['31', '32', '33']);

  await add(page, 'Pet'); // it gets the id of the deleted pet
  await field(page, 'Pet Name').fill('Crumpet');
  await press(page, 'Submit');
  await expect(page.getByText('Delete Pet')).toBeVisible();
  await press(page, 'Back');
  await expect(row(page, 'Crumpet')).toBeVisible();
});

test('a rejected pet is sent again, and stands as a new one beside the old', async ({ page, services }) => {
  await openRegistrations(page);
  await row(page, 'Noodle').click();
  await press(page, 'Resend for Approval');
  await expect(row(page, 'Noodle')).toHaveCount(2);
  const [sent] = await services.requests({ method: 'POST', path: '/api/properties/11/registration/pet' });
  expect(sent?.body).toMatchObject({ id: '33', name: 'Noodle', color: [] });
  expect(sent?.body).not.toHaveProperty('status');
  expect(sent?.body).not.toHaveProperty('photo_url'); // it had none
});

test('a pet is registered once when its answer gets lost, and appears as saved when its form was left', async ({
  page,
  services,
}) => {
  await openRegistrations(page);
  const register = async (name: string) => {
    await add(page, 'Pet');
    await field(page, 'Pet Name').fill(name);
    await press(page, 'Submit');
  };
  await services.rule({ method: 'POST', path: '/api/properties/11/registration/pet', drop: true });
  await register('Waffles');
  await expect(page.getByText('Delete Pet')).toBeVisible();
  await press(page, 'Back');
  await expect(row(page, 'Waffles')).toHaveCount(1);

  await services.rule({ path: '/api/users/101/registration/pet/summary', hold: 'sending' });
  await register('Pancake');
  await press(page, 'Back');
  await expect(row(page, 'Waffles')).toBeVisible();
  await services.release('sending');
  await expect(row(page, 'Pancake')).toBeVisible();

  await row(page, 'Pancake').click();
  await press(page, 'Edit');
  await field(page, 'Pet Name').fill('Crumpet');
  await services.rule({ method: 'PUT', lag: 1000 });
  await press(page, 'Save');
  await press(page, 'Back');
  await expect(row(page, 'Crumpet')).toBeVisible();
});

test('a vehicle that can’t be deleted comes back to its place, and stays away once it is gone', async ({
  page,
  services,
}) => {
  await openRegistrations(page, 'vehicles');
  await add(page, 'Vehicle');
  await field(page, 'License Plate').fill('abc 123');
  await choose(page, 'State', 'Texas');
  await press(page, 'Submit');
  await expect(page.getByText('ABC 123')).toBeVisible();
  await press(page, 'Edit');
  await choose(page, 'Type', 'Truck');
  await press(page, 'Save');
  await expect(page.getByRole('button', { name: 'Edit', exact: true })).toBeVisible();
  const [update] = await services.requests({ method: 'PUT' });
  expect(update?.body).toEqual({ type: 'truck' });
  await press(page, 'Back');

  const first = row(page, 'KLM 4821');
  const remove = async () => {
    await page.getByRole('button', { name: 'Delete', exact: true }).first().focus();
    await page.keyboard.press('Enter');
  };
  await expect(first).toBeVisible();
  await services.rule({ method: 'DELETE', status: 500, hold: 'refusal' });
  await expect(async () => {
    await pullWithMouse(page, first); // has no effect while the screen is still sliding in
    await page.getByRole('button', { name: 'Delete', exact: true }).first().click({ timeout: 1000 });
  }).toPass();
  await expect(first).toHaveCount(0);
  await services.release('refusal');
  await expect(page.getByText(/^Unable to delete vehicle details\. Error: /)).toBeVisible();
  await expect(page.getByRole('button', { name: /^(KLM|Abc)/ })).toHaveText([/KLM/, /Abc/]);

  // The list is read again while the service still has it.
  await services.rule({ method: 'DELETE', hold: 'consent' });
  await remove();
  await row(page, 'Abc 123').click();
  await press(page, 'Back');
  await expect(row(page, 'Abc 123')).toBeVisible();
  await expect(first).toHaveCount(0);
  await services.release('consent');
  await expect.poll(async () => Object.keys((await services.state()).vehicles)).toEqual(['101']);
  await expect(first).toHaveCount(0);
});

test('a visitor comes for the days that were picked', async ({ page, services }) => {
  await openRegistrations(page, 'visitors');
  await add(page, 'Visitor');
  await field(page, 'Visitor Name').fill('Ann de la Cruz');
  await expect(field(page, 'Visiting')).toHaveValue('Jordan Rivera');
  await pickDay(page, 'Start Date', 14);
  await pickDay(page, 'End Date', 16);
  await field(page, 'Phone').fill('5125550147');
  await field(page, 'Visitor Details').fill('Feeds the cat.');
  await press(page, 'Submit');
  await expect(page.getByText(/^\d+\/14\/\d\d - \d+\/16\/\d\d$/)).toBeVisible();
  await expect(page.getByText('(512) 555-0147')).toBeVisible();
  const [created] = await services.requests({ method: 'POST', path: '/api/visitors' });
  expect(created?.body).toMatchObject({
    visitor_first_name: 'Ann',
    visitor_last_name: 'de la Cruz',
    resident_first_name: 'Jordan',
    start_date: expect.stringMatching(/-14T10:00:00Z$/),
    details: { description: 'Feeds the cat.' },
  });

  await press(page, 'Edit');
  await field(page, 'Visitor Details').fill('');
  await press(page, 'Save');
  await expect(page.getByText('Feeds the cat.')).toHaveCount(0);
  await press(page, 'Delete Visitor');
  await expect(row(page, 'Maria')).toBeVisible();
  await expect(row(page, 'Ann')).toHaveCount(0);
});
