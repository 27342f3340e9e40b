import type { Page } from '@playwright/test';
import { expect, signIn, test } from './test';

const tabs = (page: Page) => page.getByRole('tab');
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const back = (page: Page) => page.getByTestId('headerBack').last().click();
const openMenu = (page: Page) => page.getByRole('button', { name: 'Menu' }).click();

async function openSignedIn(page: Page, email = 'resident@example.test') {
  await page.goto('/');
  await signIn(page, email);
  await expect(tabs(page).first()).toBeVisible();
}

for (const [email, tabNames, menu] of [
  [
    'resident@example.test',
    ['Smart Home', 'Community', 'My Property', 'Chat', 'Marketplace'],
    ['My Account', 'App Settings', 'Support Center', 'Activate Alexa', 'Users'],
  ],
  [
    'payments@example.test',
    ['Payments', 'Notifications', 'Marketplace'],
    ['My Account', 'App Settings', 'Support Center'],
  ],
] as const)
  test(`the tabs and the menu of ${email}`, async ({ page, services }) => {
    await openSignedIn(page, email);
    await expect(tabs(page)).toHaveCount(tabNames.length);
    for (const name of tabNames) await expect(tab(page, name)).toBeVisible();
    const first = page.getByRole('button', { name: 'My Account' });
    await expect(first.and(page.locator(':not([inert] *)'))).toHaveCount(0); // the keyboard can't reach it either
    await openMenu(page);
    await expect(first).toBeVisible();
    await page.keyboard.press('Tab');
    await expect(first).toBeFocused();
    for (const item of menu)
      await expect(page.getByRole('button', { name: item, exact: true })).toBeVisible();
    await page.getByRole('button', { name: 'App Settings' }).click();
    await expect(page.getByText('Tolva App')).toBeVisible();
    await back(page);
    await expect(tabs(page).first()).toBeVisible();
    await expect(page.getByRole('button', { name: 'Support Center' })).not.toBeInViewport();
    const getCounted = async () => JSON.stringify(await services.requests({ service: 'analytics' }));
    await expect.poll(getCounted).toContain('APP_SETTINGS_CLICKED');
    await expect.poll(getCounted).toContain('"screen_name":"Settings"');
    expect(await getCounted()).not.toContain('Navigator'); // a stack whose code is loading isn't a screen
  });

test('a property with its own brand; the app’s own look returns with the sign-in form', async ({ page }) => {
  await page.goto('/');
  const button = page.getByTestId('login_loginBtn');
  const color = () => button.evaluate((node) => getComputedStyle(node).backgroundColor);
  const own = await button.waitFor().then(color);
  await signIn(page, 'branded@example.test');
  await expect(page.getByLabel('Powered by Tolva')).toBeVisible();

  await openMenu(page);
  await page.getByRole('button', { name: 'App Settings' }).click();
  const logOut = page.getByRole('button', { name: 'Log out' });
  await logOut.click();
  await page.getByTestId('dialog-Cancel').click();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await logOut.click();
  await page.getByTestId('dialog-Log out').click();
  await expect(button).toBeVisible();
  expect(await color()).toBe(own);
  await page.reload();
  await expect(button).toBeVisible();
});

test('a colour that nobody can read leaves the app its own look, and lets it start', async ({
  page,
  services,
}) => {
  await services.change({ properties: { 13: { branding: { primary_color: '1F5C4D' } } } });
  await openSignedIn(page, 'branded@example.test');
  await expect(page.getByLabel('Powered by Tolva')).toBeHidden();
  await page.reload();
  await expect(tabs(page).first()).toBeVisible();
});

test('links lead to their screens, with the tabs beneath', async ({ page }) => {
  await page.goto('/?link=diradevorozazo%3A%2F%2Fdocuments');
  await signIn(page, 'resident@example.test');
  await expect(page.getByText('Community rules')).toBeVisible();
  await back(page);
  await expect(tabs(page).first()).toBeVisible();

  await page.goto('/users');
  await expect(page.getByText('Alex Rivera')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Alex Rivera')).toBeVisible();
  await back(page);
  await tab(page, 'Chat').click();
  await expect(page).toHaveURL(/\/chat/);

  await page.goto('/market');
  await expect(tab(page, 'Marketplace')).toHaveAttribute('aria-selected', 'true');
});

test('documents and users that cannot be fetched are not shown as none', async ({ page, services }) => {
  for (const [address, path, failure, content] of [
    ['/documents', '/api/units/201/documents', 'The documents could not be loaded.', 'Community rules'],
    ['/users', '/api/users', 'The users in your unit could not be loaded.', 'Alex Rivera'],
  ] as const) {
    await services.rule({ path, status: 500 });
    await page.goto(address);
    if (address === '/documents') await signIn(page, 'resident@example.test');
    await expect(page.getByText(failure)).toBeVisible();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByText(content)).toBeVisible();
  }
});

test('a link to a screen that the resident does not have leads to his tabs', async ({ page }) => {
  await page.goto('/documents');
  await signIn(page, 'payments@example.test');
  await expect(tabs(page)).toHaveCount(3);
  await page.goto('/users');
  await expect(tabs(page)).toHaveCount(3);
});

test('a link into another feature’s stack has the way back beneath it', async ({ page }) => {
  await page.goto('/property/payments');
  await signIn(page, 'resident@example.test');
  const wayBack = page.getByTestId('headerBack').last();
  await expect(wayBack).toBeVisible();
  await expect(tabs(page)).toHaveCount(0);
  await page.reload();
  await wayBack.click();
  await expect(tab(page, 'My Property')).toHaveAttribute('aria-selected', 'true');
  await expect(page).toHaveURL(/\/property$/);
});

test('links for signing in are nothing for who is signed in, nor for the next sign-out', async ({ page }) => {
  await openSignedIn(page);
  for (const link of [
    '/?%2Bclicked_branch_link=true&token=tolva-welcome',
    `/sign-up?linkData=${encodeURIComponent('{"token":"tolva-welcome"}')}`,
    '/spoof',
  ]) {
    await page.goto(link);
    await expect(tabs(page).first()).toBeVisible();
  }
  await page.goto('/settings');
  await page.getByRole('button', { name: 'Log out' }).press('Enter');
  await page.getByTestId('dialog-Log out').click();
  await expect(page.getByTestId('login_loginBtn')).toBeVisible();
  await expect(page.getByPlaceholder('user id')).toBeHidden();
  await expect(page).toHaveURL(/\/$/);
});

test('the browser’s back button closes what came last', async ({ page }) => {
  await openSignedIn(page);
  await tab(page, 'Community').click();
  await openMenu(page);
  const menu = page.getByRole('dialog', { name: 'Menu' });
  await expect(menu).toBeVisible();
  await expect(tab(page, 'Community').and(page.locator(':not([inert] *)'))).toHaveCount(0);
  await page.goBack();
  await expect(menu).toBeHidden();
  await expect(tab(page, 'Community')).toHaveAttribute('aria-selected', 'true');

  await openMenu(page);
  await page.getByRole('button', { name: 'Users', exact: true }).click();
  await expect(page.getByText('Alex Rivera')).toBeVisible();
  await page.goBack();
  await expect(tab(page, 'Community')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('Alex Rivera')).toBeHidden();

  await openMenu(page);
  await page.getByRole('button', { name: 'App Settings' }).click();
  const logOut = page.getByRole('button', { name: 'Log out' });
  await logOut.click();
  const question = page.getByRole('alertdialog');
  await expect(question).toBeVisible();
  void page.goBack().catch(() => undefined); // it waits for a page load that never happens
  await expect(question).toBeHidden();
  await expect(logOut).toBeFocused();
});

test('the back button does so on a desk too, where the app stands in a frame', async ({ page }) => {
  await page.setViewportSize({ width: 1100, height: 844 });
  await page.goto('/', { waitUntil: 'commit' });
  const app = page.frameLocator('iframe[title="Tolva"]');
  await app.getByTestId('login_usernameInput').fill('resident@example.test');
  await app.getByTestId('login_passwordInput').fill('tolva-demo');
  await app.getByTestId('login_loginBtn').click();
  await app.getByRole('button', { name: 'Menu' }).click();
  await app.getByRole('button', { name: 'App Settings' }).click();
  const logOut = app.getByRole('button', { name: 'Log out' });
  await logOut.click();
  await expect(app.getByRole('alertdialog')).toBeVisible();
  void page.goBack().catch(() => undefined);
  await expect(app.getByRole('alertdialog')).toBeHidden();
  await expect(logOut).toBeFocused();
  await expect(page).toHaveURL(/settings$/);
});

test('a double tap on “Back” doesn’t open the menu, whose button comes to its place', async ({ page }) => {
  await page.goto('/property/packages');
  await signIn(page, 'resident@example.test');
  await page.getByTestId('headerBack').dblclick();
  await page.getByRole('button', { name: 'Building Access Code' }).click();
  await expect(page.getByRole('button', { name: 'Got It' })).toBeVisible();
});

const message = (custom_type: string, data = {}) => ({
  tapped: true,
  notification: {
    data: {
      sendbird: {
        channel: { name: 'Larkspur Commons', channel_url: 'channel-1', custom_type },
        message_id: 1,
        data: JSON.stringify(data),
      },
    },
  },
});

test('a tapped notification opens what it is about, also when nobody was signed in', async ({
  page,
  services,
}) => {
  await services.push(message('NOTIFICATION', { deeplink: 'diradevorozazo://documents' }));
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect(page.getByText('Community rules')).toBeVisible();
  await back(page);

  const more = page.getByRole('button', { name: 'More', exact: true });
  await more.click();
  await services.push(message('NOTIFICATION', { deeplink: 'diradevorozazo://documents' }));
  await expect(page.getByText('Community rules')).toBeVisible();
  await back(page);
  await expect(more).toHaveAttribute('aria-expanded', 'false');

  await page.getByRole('button', { name: 'Menu' }).dblclick(); // the second click must not close the menu
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeInViewport();
  await services.push(message('CHAT'));
  await expect(page.getByText('Larkspur Commons', { exact: true })).toBeVisible();
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeHidden();
});

test('new terms have to be accepted before anything else', async ({ page, context, services }) => {
  await services.change({ terms: { resident: { id: 7 } } });
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  const title = page.getByText('TOLVA has updated our Terms of Use');
  await expect(title).toBeVisible();
  await page.mouse.click(200, 40);
  await page.keyboard.press('Escape');

  const terms = context.waitForEvent('page');
  await page.getByRole('link', { name: 'Terms of Use.' }).press('Enter');
  const opened = await terms;
  expect(await opened.evaluate(() => window.opener)).toBeNull();
  await opened.close();

  const accept = page.getByRole('button', { name: 'Okay, got it!' });
  await services.rule({ path: '/api/terms-and-conditions/accept/7', status: 500 });
  await accept.click();
  await expect(page.getByRole('alert')).not.toBeEmpty();
  await expect(title).toBeVisible();
  await services.rule({ path: '/api/terms-and-conditions/accept/7', drop: true }); // done, but its answer gets lost
  await accept.dblclick();
  await expect(title).toBeHidden();
  await expect(page.getByText(/^Unable to accept/)).toBeHidden();
  expect(await services.requests({ path: '/api/terms-and-conditions/accept/7' })).toHaveLength(2);
  await page.reload();
  await expect(tabs(page).first()).toBeVisible();
  await expect(title).toBeHidden();
});

test('a late survey moves nothing until another tab opens, and is answered over that tab', async ({
  page,
  services,
}) => {
  await services.rule({ path: '/api/resident_surveys', hold: 'survey' });
  await openSignedIn(page);
  const answered = page.waitForResponse('**/resident_surveys');
  await services.release('survey');
  await (await answered).finished();
  await page.waitForTimeout(300);
  await expect(page.getByTestId('surveyBanner')).toBeHidden();
  await tab(page, 'My Property').click();
  await page.getByRole('button', { name: 'Give Feedback' }).click();
  await page.getByRole('radio', { name: '7 of 10' }).click();
  await page.getByRole('button', { name: 'Submit' }).dblclick(); // the second click must not press the next button
  await page.getByTestId('surveyFeedback').fill('Lovely garden');
  const path = '/api/resident_surveys/1';
  await services.rule({ path, status: 500 });
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText(/^Unable to submit survey\. Error: /)).toBeVisible();
  await expect(page.getByTestId('surveyFeedback')).toHaveValue('Lovely garden');
  await services.rule({ path, drop: true }); // now it arrives, and only the answer is lost
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByTestId('surveySheet')).toBeHidden();
  await expect(tab(page, 'My Property')).toHaveAttribute('aria-selected', 'true');
  const sent = await services.requests({ method: 'PUT', path });
  expect(sent.map(({ body }) => body)).toEqual([
    { feedback: 'Lovely garden' },
    { feedback: 'Lovely garden' },
  ]);
  expect((await services.state()).surveys[101]).toEqual([]);
});

test('a press isn’t lost when the code of the open tab arrives meanwhile', async ({ page }) => {
  let load = () => {};
  const wanted = new Promise<void>((resolve) => (load = resolve));
  await page.route('**/PropertyNavigator-*.js', (route) => wanted.then(() => route.continue()));
  await openSignedIn(page);
  await tab(page, 'My Property').click();
  await page.getByRole('button', { name: 'Give Feedback' }).hover(); // waits until it can be pressed
  await page.mouse.down();
  load();
  await expect(page.getByRole('button', { name: /^Maintenance/ })).toBeVisible();
  await page.mouse.up();
  await expect(page.getByTestId('surveySheet')).toBeVisible();
});

test('the banner of a survey makes room for what is typed until the next screen', async ({ page }) => {
  await openSignedIn(page);
  const banner = page.getByTestId('surveyBanner');
  await tab(page, 'My Property').click();
  await page.getByRole('button', { name: /^Maintenance/ }).click();
  await expect(banner).toBeVisible();
  await page.getByRole('switch', { name: 'Pets at home?' }).click();
  await expect(page.getByRole('switch', { name: 'Pets at home?', checked: true })).toBeVisible();
  await expect(banner).toBeVisible();
  await page.getByRole('textbox', { name: 'Describe Issue' }).click();
  await expect(banner).toBeHidden();
  await page.getByTestId('headerBack').click();
  await expect(banner).toBeVisible();
});

test('a survey that is closed counts as dismissed, whatever was entered', async ({ page, services }) => {
  await services.rule({ path: '/api/users/mobile_settings', delay: 500 }); // the survey arrives before the settings
  await openSignedIn(page);
  await page.getByRole('button', { name: 'Give Feedback' }).click();
  await page.getByRole('radio', { name: '7 of 10' }).click();
  await page.mouse.click(200, 40);
  await expect(page.getByTestId('surveySheet')).toBeHidden();
  await expect
    .poll(() => services.requests({ method: 'POST', path: '/api/resident_surveys/1/dismiss' }))
    .toHaveLength(1);
  expect(await services.requests({ method: 'PUT' })).toEqual([]);
});
