import type { Page } from '@playwright/test';
import { expect, expectAccessible, signIn, signOut, test } from './test';

const device = (page: Page, status: string) => page.getByRole('button', { name: status, exact: true });
const frontDoor = (page: Page, state: string) => device(page, `Front Door, ${state}`);
const message = (page: Page, text: string) => page.getByRole('alert').getByText(text, { exact: true });

async function openHome(page: Page) {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect(frontDoor(page, 'locked')).toBeVisible();
}

type Sockets = { socket: (message: object) => Promise<{ delivered?: number }> };
/** Sends an event of the hub. The app hears it only once it listens. */
const tell = (services: Sockets, body: object) =>
  expect
    .poll(async () => {
      const event = { topic: 'device:HUB-201', event: 'update', payload: { body } };
      return (await services.socket(event)).delivered;
    })
    .toBe(1);

async function openPlace(page: Page, name: 'Schedule' | 'History' | 'Add') {
  await page.getByTestId('actionButton').click();
  await page.getByRole('menuitem', { name }).click();
}

test('a door opens at once, and tells what others do to it', async ({ page, services }) => {
  await openHome(page);
  await frontDoor(page, 'locked').dblclick(); // the second tap must not lock it again
  await expect(frontDoor(page, 'unlocked')).toBeVisible();
  const stateOf = async (id: number) => (await services.state()).devices[id].last_state.data.state;
  await expect.poll(() => stateOf(2011)).toBe('unlocked');
  await tell(services, { id: 2011, state: 'locked' });
  await expect(frontDoor(page, 'locked')).toBeVisible();
  await device(page, 'Hallway Light, off').dblclick();
  await expect(device(page, 'Hallway Light, on')).toBeVisible();
  await expect.poll(() => stateOf(2013)).toBe('on');
  expect(await services.requests({ operation: 'command' })).toHaveLength(2);
});

test('a double tap on “Done” under a thermostat presses nothing in the home beneath', async ({
  page,
  services,
}) => {
  await openHome(page);
  await page.getByRole('button', { name: 'Adjust Living Room' }).click();
  await page.getByRole('button', { name: /^System mode/ }).click();
  const done = page.getByRole('button', { name: 'Done', exact: true });
  const { x, y } = (await done.boundingBox())!;
  await done.click();
  await page.mouse.click(x + 20, y + 20);
  await expect(frontDoor(page, 'locked')).toBeVisible();
  await expect(page).toHaveURL(/smart$/);
  expect(await services.requests({ operation: 'command' })).toEqual([]);
});

test('devices that could not be loaded at the first start can be asked for again', async ({
  page,
  services,
}) => {
  await services.rule({ path: '/api/devices', status: 500 });
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(frontDoor(page, 'locked')).toBeVisible();
});

test('after a restart a door opens without waiting for the list of devices, which is yet to confirm it', async ({
  page,
  services,
}) => {
  await openHome(page);
  await page.waitForFunction(() => localStorage.getItem('devices')?.includes('Front Door'));
  await services.rule({ path: '/api/devices', hold: 'list', times: 0 });
  await page.reload();
  const unconfirmed = page.locator('[role=progressbar]');
  await expect(unconfirmed).toHaveCount(7);
  await frontDoor(page, 'locked').click();
  await expect
    .poll(async () => (await services.state()).devices[2011].last_state.data.state)
    .toBe('unlocked');
  await services.release('list');
  await expect(frontDoor(page, 'unlocked')).toBeVisible();
  await expect(unconfirmed).toHaveCount(0);
});

test('two doors that are refused at once each go back, and say so', async ({ page, services }) => {
  await openHome(page);
  await services.rule({ event: 'command', status: 500, times: 2, hold: 'answers' });
  await frontDoor(page, 'locked').click();
  await device(page, 'Balcony, locked').click();
  await expect(frontDoor(page, 'unlocked')).toBeVisible();
  await expect(device(page, 'Balcony, unlocked')).toBeVisible();
  const unconfirmed = page.locator('[role=progressbar]');
  await expect(unconfirmed).toHaveCount(2);
  await services.release('answers');
  await expect(frontDoor(page, 'locked')).toBeVisible();
  await expect(device(page, 'Balcony, locked')).toBeVisible();
  await expect(message(page, 'Front Door - unable to unlock!')).toBeVisible();
  await expect(message(page, 'Balcony - unable to unlock!')).toBeVisible();
  await expect(unconfirmed).toHaveCount(0);
});

test('a door without an answer may have opened, and then shows how it really stands', async ({
  page,
  services,
}) => {
  await openHome(page);
  await services.rule({ event: 'command', status: 500, hold: 'for ever' });
  await services.rule({ path: '/api/devices', hold: 'list', times: 0 });
  await frontDoor(page, 'locked').click();
  await services.change({ devices: { 2011: { last_state: { data: { state: 'unlocked' } } } } });
  await expect(page.getByRole('alert').getByText(/this may have gone through/)).toBeVisible();
  await expect(frontDoor(page, 'locked')).toBeVisible(); // no loading dots while the devices are read again
  await expect(page.locator('[role=progressbar]')).toHaveCount(7);
  await services.release('list');
  await expect(frontDoor(page, 'unlocked')).toBeVisible();
});

test('without a signal a door stays as it is, and does not open by itself later', async ({
  page,
  context,
  services,
}) => {
  await openHome(page);
  await context.setOffline(true);
  await frontDoor(page, 'locked').click();
  await expect(message(page, 'Front Door - unable to unlock!')).toBeVisible();
  await context.setOffline(false);
  await device(page, 'Balcony, locked').click();
  const stateOf = async (id: number) => (await services.state()).devices[id].last_state.data.state;
  await expect.poll(() => stateOf(2015)).toBe('unlocked');
  expect(await stateOf(2011)).toBe('locked');
});

test('a door that has opened reports no failure, although its answer is lost', async ({ page, services }) => {
  await openHome(page);
  await services.rule({ event: 'command', drop: true });
  await frontDoor(page, 'locked').click();
  await expect.poll(async () => (await services.requests({ service: 'socket', status: 101 })).length).toBe(2);
  await expect(frontDoor(page, 'unlocked')).toBeVisible();
  await expect(page.getByText(/unable/)).toHaveCount(0);
});

test('a command that is under way while the token is renewed succeeds, and so does the next', async ({
  page,
  services,
}) => {
  await openHome(page);
  const connections = async () => (await services.requests({ service: 'socket', status: 101 })).length;
  expect(await connections()).toBe(1);
  await services.rule({ event: 'command', hold: 'answer' });
  await frontDoor(page, 'locked').click();
  await services.expire('id');
  await page.getByRole('switch', { name: 'Set schedule to home' }).click(); // any request renews the token
  await expect.poll(connections).toBe(2);
  await services.release('answer');
  await device(page, 'Balcony, locked').click();
  await expect
    .poll(async () => (await services.state()).devices[2015].last_state.data.state)
    .toBe('unlocked');
  await expect(frontDoor(page, 'unlocked')).toBeVisible();
  await expect(page.getByText(/unable/)).toHaveCount(0);
});

test('after a drop with an expired token the app finds back by itself', async ({ page, services }) => {
  await openHome(page);
  await services.expire('id');
  await services.change({ devices: { 2011: { last_state: { data: { state: 'unlocked' } } } } });
  await services.socket({ close: true });
  await expect(frontDoor(page, 'unlocked')).toBeVisible();
  await frontDoor(page, 'unlocked').click();
  await expect.poll(async () => (await services.state()).devices[2011].last_state.data.state).toBe('locked');
});

for (const order of ['the answer', 'the event'])
  test(`a door code is created, extended and deleted when ${order} comes first`, async ({
    page,
    services,
  }) => {
    if (order === 'the event') await services.rule({ event: 'answer', delay: 500, times: 0 });
    await openHome(page);
    await page.getByRole('button', { name: 'Codes of Front Door' }).click();
    await page.getByRole('button', { name: 'Add a temporary code' }).click();
    await page.getByRole('textbox', { name: 'Code' }).fill('000');
    await page.getByRole('button', { name: 'Save' }).click();
    await expect(message(page, 'Code must be 4-6 digits!')).toBeVisible();
    await page.getByRole('textbox', { name: 'Code' }).fill('5501');
    await page.getByRole('button', { name: 'Save' }).click();
    const extend = page.getByRole('button', { name: 'Extend 5501' });
    await expect(extend).toHaveCount(1);
    await expect(page.getByText(/^5501 - expires [\d/]+, \d+:\d\d/)).toBeVisible(); // tomorrow, so the hour matters

    const getCode = async () =>
      (await services.state()).lock_codes[2011].find(({ code }: { code: string }) => code === '5501');
    const { expiration } = await getCode();
    await extend.click();
    await page.getByRole('button', { name: 'reset' }).click();
    await page.getByRole('button', { name: 'Next month' }).click();
    await page.getByRole('button', { name: /^\w+ 15\b/ }).click();
    await page.getByRole('button', { name: 'Done' }).click();
    await page.getByRole('button', { name: 'save updates' }).click();
    await expect.poll(async () => (await getCode()).expiration).toBeGreaterThan(expiration);

    await page.getByRole('button', { name: 'Delete 5501' }).click();
    await page.getByRole('button', { name: 'yes' }).click();
    await expect(page.getByText('5501')).toHaveCount(0);
    expect(await getCode()).toBeUndefined();
    await expect(page.getByText('4286')).toBeVisible();
  });

test('a code that expired long ago is extended from today on', async ({ page, services }) => {
  const expiration = Date.now() / 1000 - 100 * 24 * 60 * 60;
  const code = { id: 1, type: 'temporary', code: '5501', confirmed: true, expiration };
  await services.change({ lock_codes: { 2011: [code] } });
  await openHome(page);
  await page.getByRole('button', { name: 'Codes of Front Door' }).click();
  await page.getByRole('button', { name: 'Extend 5501' }).click();
  await page.getByRole('button', { name: 'reset' }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  await page.getByRole('button', { name: /^\w+ 15\b/ }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByRole('button', { name: 'save updates' }).click();
  await expect(page.getByText(/^5501 - expires/)).toBeVisible();
});

test('codes that were changed while the hub was out of reach are read again, or said to be old', async ({
  page,
  context,
  services,
}) => {
  await openHome(page);
  const notice = page.getByRole('alert').filter({ hasText: 'They may have changed' });
  await page.getByRole('button', { name: 'Codes of Front Door' }).click();
  await expect(page.getByText('4286')).toBeVisible();
  await context.setOffline(true);
  await expect(notice).toBeVisible();
  await context.setOffline(false);
  await expect(notice).toHaveCount(0);
  const codes = [{ id: 20101, type: 'resident', code: '1357', confirmed: true }];
  await services.change({ lock_codes: { 2011: codes } });
  await services.socket({ close: true });
  await expect(page.getByText('1357')).toBeVisible();
  await page.getByRole('button', { name: 'Good to Go!' }).click();
  await expect(page.getByText('1357')).toHaveCount(0);
  await services.rule({ event: 'command', status: 500, times: 0 });
  await page.getByRole('button', { name: 'Codes of Front Door' }).click();
  await expect(notice).toBeVisible();
  await services.rule({ event: 'command', status: 200, times: 0 });
  await notice.getByRole('button', { name: 'Try again' }).click();
  await expect(notice).toHaveCount(0);
  await expect(page.getByText('1357')).toBeVisible();
});

test('a lock whose question for its codes ends the connection is asked again after a while', async ({
  page,
  services,
}) => {
  await openHome(page);
  await services.rule({ event: 'command', drop: true, times: 0 });
  const start = Date.now();
  await page.getByRole('button', { name: 'Codes of Front Door' }).click();
  const countQuestions = async () => (await services.requests({ operation: 'command' })).length;
  await expect.poll(countQuestions).toBeGreaterThan(1);
  expect(Date.now() - start).toBeGreaterThanOrEqual(5000);
});

for (const [place, home, shown] of [
  ['to another home', 301, /^Good \w+ Jordan!$/],
  ['out, and nowhere else', null, 'forgotpassword'],
] as const)
  test(`who has moved ${place} sees no code of it any more`, async ({ page, context, services }) => {
    await openHome(page);
    await page.getByRole('button', { name: 'Codes of Front Door' }).click();
    await page.getByRole('button', { name: 'Edit 4286' }).click();
    const code = page.getByRole('textbox', { name: 'Code' });
    await expect(code).toHaveValue('4286');
    await services.change({ users: { 101: { unit_id: home } } });
    await context.setOffline(true);
    await context.setOffline(false);
    await expect(code.or(page.getByText('4286'))).toHaveCount(0);
    await expect(page.getByText(shown)).toBeVisible();
    await expect.poll(() => services.requests({ path: '/api/login/refresh' })).toHaveLength(1);
  });

test('a device is found, tested and named', async ({ page, services }) => {
  await openHome(page);
  await services.rule({ path: '/api/devices/profiles', status: 500 }); // the list asks again when it is opened
  await openPlace(page, 'Add');
  await page.getByRole('button', { name: 'Good To Go!' }).click();
  await page.getByText('Select one').click();
  await page.getByRole('button', { name: 'Smart plug' }).click();
  await page.getByRole('button', { name: 'Continue' }).first().click();
  const goOn = page.getByRole('button', { name: 'Continue' }).last(); // of the next page
  await expect(goOn).toBeDisabled();
  await expect(goOn).toBeEnabled();
  await goOn.click();
  await page.getByRole('button', { name: 'Run Test' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.getByRole('textbox', { name: 'Name' }).fill('Christmas Tree');
  await services.rule({ method: 'PUT', path: '/api/devices/*', drop: true }); // only the answer is lost
  await page.getByRole('button', { name: 'Submit' }).click();
  await device(page, 'Christmas Tree, on').scrollIntoViewIfNeeded();
  const commands = await services.requests({ operation: 'command' });
  expect(commands.map(({ body }) => (body as { command: { name: string } }).command.name)).toEqual([
    'include',
    'on',
  ]);
});

test('a home without a hub learns that no device can be added yet', async ({ page, services }) => {
  await services.change({ devices: { 2010: null } });
  await openHome(page);
  await openPlace(page, 'Add');
  await expect(page.getByText('Your Home Has No Hub Yet')).toBeVisible();
  await page.getByRole('button', { name: 'Got It' }).click();
  await expect(frontDoor(page, 'locked')).toBeVisible();
});

test('a sign-out ends what is under way, and the next resident hears nothing of it', async ({
  page,
  services,
}) => {
  await openHome(page);
  await services.rule({ event: 'command', status: 500, hold: 'late' });
  await frontDoor(page, 'locked').click();
  await services.rule({ path: '/api/events', hold: 'late' });
  await openPlace(page, 'History');
  await page.getByTestId('headerBack').click();
  await signOut(page);
  await signIn(page, 'linked@example.test');
  await expect(frontDoor(page, 'locked')).toBeVisible();
  await services.release('late');
  await page.waitForTimeout(500); // the late answer would have arrived by now
  await expect(page.getByText(/unable/i)).toHaveCount(0);
});

test('a held arrow goes on until it is released, and only what was changed is sent', async ({
  page,
  services,
}) => {
  await openHome(page);
  await page.getByRole('button', { name: /^Living Room/ }).click();
  const degrees = async () =>
    Number(
      (
        await page
          .getByText(/^\d+°$/)
          .first()
          .innerText()
      ).replace('°', ''),
    );
  expect(await degrees()).toBe(68);
  await page.getByRole('button', { name: 'Heat cooler' }).hover();
  await page.mouse.down();
  await expect.poll(degrees).toBeLessThan(65);
  await page.mouse.up();
  const heat = await degrees();
  await page.waitForTimeout(400);
  expect(await degrees()).toBe(heat);
  await page.getByRole('button', { name: 'Done' }).click();
  await expect.poll(() => services.requests({ operation: 'command' })).toHaveLength(1);
  const [sent] = await services.requests({ operation: 'command' });
  expect(sent?.body).toEqual({
    command: { device_address: 'HUB-201-2', name: 'setpoints', occ_heat_sp: heat },
  });
});

test('a thermostat shows what others set until the first press, and leaves theirs alone', async ({
  page,
  services,
}) => {
  await openHome(page);
  await page.getByRole('button', { name: /^Living Room/ }).click();
  const set = (state: object) => tell(services, { id: 2012, ...state });
  await expect(page.getByText('68°')).toBeVisible();
  await set({ system_mode: 'off' });
  await expect(page.getByText('Please switch to another mode!')).toBeVisible();
  await set({ system_mode: 'auto', occ_heat_sp: 72 });
  await expect(page.getByText('72°', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Cool warmer' }).click();
  await set({ occ_heat_sp: 66 });
  await page.getByRole('button', { name: 'Done' }).click();
  await expect.poll(() => services.requests({ operation: 'command' })).toHaveLength(1);
  const [sent] = await services.requests({ operation: 'command' });
  expect(sent?.body).toMatchObject({ command: { occ_cool_sp: 76 } });
  expect(sent?.body).not.toMatchObject({ command: { occ_heat_sp: expect.anything() } });
});

test('a thermostat that somebody else has just switched off is sent no temperature', async ({
  page,
  services,
}) => {
  await openHome(page);
  await page.getByRole('button', { name: /^Living Room/ }).click();
  await page.getByRole('button', { name: 'Heat warmer' }).click();
  await tell(services, { id: 2012, system_mode: 'off' });
  await expect(page.getByText('Please switch to another mode!')).toBeVisible();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('alert').getByText('Please switch to another mode!')).toBeVisible();
  expect(await services.requests({ operation: 'command' })).toEqual([]);
});

test('the history goes on as it is scrolled, and each tab shows its own', async ({ page, services }) => {
  await openHome(page);
  await openPlace(page, 'History');
  const rows = page.getByText(/front door|living room|hallway/);
  const pages = async () => (await services.requests({ path: '/api/events' })).map(({ query }) => query.page);
  await expect(rows.first()).toBeVisible();
  expect(await pages()).toEqual(['1']);
  await services.rule({ path: '/api/events', status: 500 });
  const scrollToPages = (...wanted: string[]) =>
    expect
      .poll(async () => {
        await rows.last().evaluate((row) => row.scrollIntoView()); // a new page may replace it at any time
        return pages();
      })
      .toEqual(wanted);
  await scrollToPages('1', '2');
  await page.getByRole('button', { name: 'Try again' }).click();
  await scrollToPages('1', '2', '2', '3');
  await page.getByRole('tab', { name: 'therm' }).click();
  await expect(page.getByText(/living room/).first()).toBeVisible();
  await expect(page.getByText(/front door/)).toHaveCount(0);
});

test('a schedule edit changes only its own temperature, shows at once, and goes back when it is refused', async ({
  page,
  services,
}) => {
  await openHome(page);
  await openPlace(page, 'Schedule');
  await page.getByRole('tab', { name: 'settings' }).click();
  await services.rule({ path: '/api/schedules/*', status: 500, hold: 'edit' });
  await page.getByRole('button', { name: 'home heat settings, 68°' }).click();
  await page.getByRole('button', { name: 'Heat warmer' }).click({ clickCount: 5 });
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('button', { name: 'home heat settings, 73°' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'home cool settings, 75°' })).toBeVisible();
  await services.release('edit');
  await expect(page.getByRole('button', { name: 'home heat settings, 68°' })).toBeVisible();
  await expect(message(page, 'Unable to change schedule settings')).toBeVisible();
});

test('a schedule that could not be read is not taken for none', async ({ page, services }) => {
  await services.rule({ path: '/api/units/201', status: 500, times: 0 });
  await openHome(page);
  await openPlace(page, 'Schedule');
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await services.reset();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('button', { name: 'Change Schedule Type' })).toBeVisible();
});

test('a schedule that was chosen by somebody else at home is seen at the next visit', async ({
  page,
  services,
}) => {
  await openHome(page);
  await openPlace(page, 'Schedule');
  await expect(page.getByText(/^Your schedule is set to 9 to 5/)).toBeVisible();
  await page.getByTestId('headerBack').click();
  await services.change({ units: { 201: { schedule: { name: 'vacation' } } } });
  await openPlace(page, 'Schedule');
  await expect(page.getByText(/^Your schedule is set to Vacation/)).toBeVisible();
});

test('the choice of a schedule closes its screen; one that takes too long can be left, and shows once it is made', async ({
  page,
  services,
}) => {
  await openHome(page);
  await openPlace(page, 'Schedule');
  const change = page.getByRole('button', { name: 'Change Schedule Type' });
  await change.click();
  await page.getByRole('button', { name: /^Early Riser/ }).click();
  await expect(page.getByText(/^Your schedule is set to Early Riser/)).toBeVisible();
  await change.click();
  await services.rule({ path: '/api/schedules/*', hold: 'type' });
  await page.getByRole('button', { name: /^Vacation/ }).click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByText(/this may have gone through/)).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/schedule$/);
  await services.release('type');
  await expect(page.getByText(/^Your schedule is set to Vacation/)).toBeVisible();
});

test('everybody can use its screens', async ({ page }) => {
  await openHome(page);
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Adjust Living Room' }).click();
  await expectAccessible(page);
  await page.getByRole('button', { name: /^System mode/ }).click();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByRole('button', { name: /^Living Room/ }).click();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByRole('button', { name: 'Codes of Front Door' }).click();
  await expect(page.getByText('4286')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Good to Go!' }).click();
  await openPlace(page, 'Schedule');
  await expectAccessible(page);
  await page.getByRole('tab', { name: 'settings' }).click();
  await expectAccessible(page);
  await page.getByTestId('headerBack').click();
  await openPlace(page, 'History');
  await expect(page.getByText(/^(Today|Yesterday)$/).first()).toBeVisible();
  await expectAccessible(page);
  await page.getByTestId('headerBack').click();
  await openPlace(page, 'Add');
  await expectAccessible(page);
});
