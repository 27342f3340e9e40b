/*
 * Drives the app in a browser and judges it from two sides: what the screen shows, and which
 * requests the local services have recorded. The `services` fixture is reset before each test, so
 * exact request counts refer to one test alone. Faults, expired tokens and changed records are set
 * up before the load or click that should meet them. Where the app may still be sending requests
 * the count is polled, and a plain `expect` follows once an earlier wait has settled the matter.
 * Pages opened from the same `context` share local storage, which the tests with two tabs rely on.
 */
import type { Page } from '@playwright/test';
import { expect, signIn, signOut, test } from './test';

const version = '/versions/api/v1/versions/check';

test('the first screen asks for flags and the version once, and starts the partners', async ({
  page,
  services,
}) => {
  await page.goto('/?os=ios');
  await expect(page.getByTestId('login_loginBtn')).toBeVisible();
  // Keeps repeated names, so a second request to one service, such as two entries of 'flags',
  // makes the list differ from the expected four. Sorting makes the order of arrival irrelevant.
  const told = async () => (await services.requests()).map(({ service }) => service).sort();
  await expect.poll(told).toEqual(['analytics', 'flags', 'guides', 'versions']);
  const [check] = await services.requests({ path: version });
  expect(check).toMatchObject({
    query: { app_name: 'Tolva', app_version: '1.0.0', platform: 'ios', environment: 'local' },
  });
});

test('nothing gets past a demanded update', async ({ page, context, services }) => {
  // Set on the context rather than the page, because the store opens in a popup, which is a page
  // of its own.
  await context.route('https://play.google.com/**', (route) => route.fulfill({ body: 'Store' }));
  await services.change({ app_version: { found: true, forceUpgrade: true } });
  await page.goto('/');
  const dialog = page.getByRole('alertdialog', { name: 'Please Update' });
  await expect(dialog).toBeVisible();
  // A click beside the dialog and the Escape key are the usual ways to dismiss one. Neither may
  // work here, or the button below would be gone.
  await page.mouse.click(20, 100);
  await page.keyboard.press('Escape');
  // Waiting starts before the click, since a popup that opens at once would otherwise be missed.
  const store = page.waitForEvent('popup');
  await page.getByText('Update Now').click();
  await expect((await store).getByText('Store')).toBeVisible();
  await expect(dialog).toBeVisible();
});

test('tokens that expired over night are renewed once for everything that the app asks for', async ({
  page,
  services,
}) => {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect(page.getByRole('tab').first()).toBeVisible();
  await page.goto('about:blank'); // otherwise the page would renew the tokens now
  await services.expire('id');
  await page.goto('/');
  await expect(page.getByRole('tab').first()).toBeVisible();
  // One successful answer belongs to the first load and the second to the load after the expiry.
  await expect
    .poll(() => services.requests({ path: '/api/users/mobile_settings', status: 200 }))
    .toHaveLength(2);
  // Several refused requests prove that more than one ran into the expired token. Without this,
  // the single renewal below would say nothing about sharing.
  expect((await services.requests({ status: 401 })).length).toBeGreaterThan(1);
  expect(await services.requests({ path: '/api/login/refresh' })).toHaveLength(1);
});

test('two tabs of a browser share a sign-in, its renewals and its end', async ({
  page,
  context,
  services,
}) => {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect(page.getByRole('tab').first()).toBeVisible();
  const other = await context.newPage();
  await other.goto('/');
  await expect(other.getByRole('tab').first()).toBeVisible();
  let known = 0;
  // The left `known` is read before the assignment on the right, so each call compares the
  // previous count with the new one. With counts of 30, 34 and 34 the calls compare 0 with 30, 30
  // with 34 and 34 with 34, and only the last is true. The interval of two seconds makes that mean
  // a quiet spell.
  const hasLoadedAll = async () => known === (known = (await services.requests()).length);
  await expect.poll(hasLoadedAll, { intervals: [2000] }).toBe(true); // otherwise both would renew at once

  await services.expire('id');
  await page.reload();
  await expect.poll(() => services.requests({ path: '/api/login/refresh', status: 200 })).toHaveLength(1);
  // Only a successful reply counts, so a refused first try that is repeated after a renewal would
  // not end the wait. The count of renewals below then tells whether this tab needed its own.
  const posts = other.waitForResponse((reply) => reply.url().includes('/api/community') && reply.ok());
  await other.getByRole('tab', { name: 'Community' }).click();
  await posts;
  expect(await services.requests({ path: '/api/login/refresh' })).toHaveLength(1);

  await signOut(page);
  await expect(other.getByTestId('login_loginBtn')).toBeVisible();
});

test('two tabs that wake up with expired tokens renew them at once, and both stay signed in', async ({
  page,
  context,
  services,
}) => {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect(page.getByRole('tab').first()).toBeVisible();
  const tabs = [page, await context.newPage()];
  // Leaving the app stops its code in both tabs, so neither can renew before both are loaded
  // again. The stored sign-in stays.
  for (const tab of tabs) await tab.goto('about:blank');
  await services.expire('id');
  const renewal = { path: '/api/login/refresh' };
  // Holds back the answers to both renewals until the release below. Otherwise the first tab could
  // finish early and the second would simply find the new tokens.
  await services.rule({ ...renewal, hold: 'renewal', times: 2 });
  for (const tab of tabs) await tab.goto('/');
  await expect.poll(() => services.requests(renewal)).toHaveLength(2);
  await services.release('renewal');
  for (const tab of tabs) {
    const posts = tab.waitForResponse((reply) => reply.url().includes('/api/community') && reply.ok());
    await tab.getByRole('tab', { name: 'Community' }).click();
    await posts;
  }
  // The second renewal is refused, yet both tabs have loaded their posts by now, so the refused
  // tab must have carried on with a valid sign-in.
  expect((await services.requests(renewal)).map(({ status }) => status)).toEqual([200, 401]);
});

test('a move leads both tabs to the new home', async ({ page, context, services }) => {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  const door = (tab: Page) => tab.getByText('Front Door');
  await expect(door(page)).toBeVisible();
  const other = await context.newPage();
  await other.goto('/');
  await expect(door(other)).toBeVisible();
  await services.change({ users: { 101: { unit_id: 202 } } });
  for (const isOffline of [true, false]) await context.setOffline(isOffline); // both tabs request their home again
  for (const tab of [page, other]) {
    await expect(door(tab)).toBeHidden();
    await expect(tab.getByRole('tab').first()).toBeVisible();
  }
});

test('signing in to another home in a second tab signs out the first tab', async ({ page, context }) => {
  const second = await context.newPage();
  // Both tabs load before anybody signs in, so the second still has its form to fill when the
  // first is already signed in.
  for (const tab of [page, second]) await tab.goto('/');
  await signIn(page, 'resident@example.test');
  await expect(page.getByRole('tab').first()).toBeVisible();
  await signIn(second, 'linked@example.test');
  await expect(page.getByTestId('login_loginBtn')).toBeVisible();
  await expect(second.getByRole('tab').first()).toBeVisible();
  const tokens = await second.evaluate(() => localStorage.getItem('protected:tokens'));
  // Accepts the id as a number or as text. The word boundary rejects longer ids: `"id":103`
  // matches, `"id":1030` does not.
  expect(tokens).toMatch(/"id":"?103\b/);
});

test('a failure is reported without the secret in its address', async ({ page, services }) => {
  // `%2B` decodes to a plus sign that belongs to the parameter's name. A bare plus would be read
  // as a space.
  await page.goto('/?%2Bclicked_branch_link=true&token=sign-up-secret');
  await expect.poll(() => services.requests({ service: 'errors' })).toHaveLength(1);
  const reports = JSON.stringify((await services.requests({ service: 'errors' })).map(({ body }) => body));
  expect(reports).toContain('/users/check_token/…');
  expect(reports).not.toContain('sign-up-secret');
});

test('a start whose script gets lost on the way begins again by itself', async ({ page }) => {
  let asked = 0;
  // `asked++` yields the old value: 0 for the first request, which is aborted, and 1 for the next,
  // which passes. The final count of 2 therefore means one loss and one repeat.
  await page.route('**/index-*.2.js', (route) => (asked++ ? route.continue() : route.abort()));
  await page.goto('/');
  await expect(page.getByTestId('login_loginBtn')).toBeVisible();
  expect(asked).toBe(2);
});

test('icons come all the same when their font gets lost on the way', async ({ page }) => {
  let asked = 0;
  await page.route('**/Ionicons*', (route) => (asked++ ? route.continue() : route.abort()));
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect.poll(() => asked).toBe(2);
  await expect.poll(() => page.evaluate(() => document.fonts.check('16px ionicons'))).toBe(true);
});

test('a screen whose code cannot be fetched can be left, and tried again', async ({ page }) => {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  const openAccount = async () => {
    await page.getByRole('button', { name: 'Menu' }).click();
    await page.getByRole('button', { name: 'My Account' }).click();
  };
  await page.route(/ProfileNavigator/, (route) => route.abort());
  await openAccount();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await page.getByTestId('headerBack').click();
  await expect(page.getByText('Something went wrong.')).toBeHidden();

  await openAccount();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await page.unroute(/ProfileNavigator/);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('heading', { name: 'My Account' })).toBeVisible();
});

test('a crash that nobody caught is reported, also in the first moment', async ({ page, services }) => {
  await page.goto('/');
  // The timer throws outside the evaluated function. Thrown directly, the error would reject
  // `evaluate` and fail the test instead of reaching the page as uncaught.
  await page.evaluate(() => void setTimeout(() => JSON.parse('{')));
  await expect.poll(() => services.requests({ service: 'errors' })).toHaveLength(1);
  const [report] = await services.requests({ service: 'errors' });
  // An array must match in length too, so the body has to hold exactly one report.
  expect(report?.body).toMatchObject([{ message: expect.stringContaining('SyntaxError'), level: 'error' }]);
});

test('a record that cannot be drawn takes only its own view along', async ({ page, services }) => {
  // The name is an object where text is expected. The Edit button below shows that the rest of the
  // screen survives.
  await services.change({ units: { 201: { name: { odd: 'record' } } } });
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'My Account' }).click();
  await expect(page.getByRole('button', { name: 'Edit' })).toBeVisible();
});

test('a lost connection is told, and the sign-in is checked as soon as it is back', async ({
  page,
  context,
  services,
}) => {
  const path = '/api/ping';
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect(page.getByRole('tab').first()).toBeVisible();
  // Waits until the home has been requested, so that going offline doesn't cut off the start
  // itself.
  await expect.poll(() => services.requests({ path: '/api/units/201' })).not.toEqual([]);
  await context.setOffline(true);
  const message = page.getByText('No internet connection detected');
  await expect(message).toBeVisible();
  await message.click();
  await context.setOffline(false);
  await expect.poll(() => services.requests({ path })).toHaveLength(1);
  await expect(message).toBeHidden();
});
