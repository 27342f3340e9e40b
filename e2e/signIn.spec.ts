import type { Page } from '@playwright/test';
import { expect, signIn, test } from './test';

const isSignedIn = (page: Page) => expect(page.getByRole('tab').first()).toBeVisible();
const isSignedOut = (page: Page) => expect(page.getByTestId('login_loginBtn')).toBeVisible();

test('with e-mail and password, sent by the keyboard', async ({ page, services }) => {
  await page.goto('/');
  await page.getByTestId('login_usernameInput').fill('resident@example.test '); // as a phone's keyboard proposes it
  await page.keyboard.press('Enter');
  await page.keyboard.type('tolva-demo');
  await page.keyboard.press('Enter');
  await isSignedIn(page);
  const [login] = await services.requests({ path: '/api/login' });
  expect(login?.body).toEqual({ user_or_email: 'resident@example.test', password: 'tolva-demo' });

  await page.reload();
  await isSignedIn(page);
});

test('what goes wrong is said, and what was typed stays', async ({ page, services }) => {
  await page.goto('/');
  await page.getByTestId('login_loginBtn').click();
  await expect(page.getByText('Please enter a password!')).toBeVisible();

  await signIn(page, 'resident@example.test', 'wrong');
  await expect(page.getByText('Failed to login. Wrong e-mail or password.')).toBeVisible();

  await services.rule({ path: '/api/login', drop: true });
  await page.getByTestId('login_loginBtn').click();
  await expect(page.getByText('Failed to login. Network error')).toBeVisible();
  await expect(page.getByTestId('login_usernameInput')).toHaveValue('resident@example.test');
  expect(await services.requests({ path: '/api/login' })).toHaveLength(2);
});

test('the password stays in sight above the keyboard, also while it is shown', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/');
  const password = page.getByTestId('login_passwordInput');
  await password.click();
  await page.setViewportSize({ width: 360, height: 340 });
  await expect(password).toBeInViewport({ ratio: 0.95 });
  await page.getByText('SHOW', { exact: true }).click();
  await expect(password).toBeFocused();
});

test('the same answer to a second press is shown again', async ({ page }) => {
  await page.goto('/');
  const refusal = page.getByText('Failed to login. Wrong e-mail or password.');
  for (let attempt = 0; attempt < 2; attempt++) {
    await signIn(page, 'resident@example.test', 'wrong');
    await refusal.click(); // which closes it
    await expect(refusal).toBeHidden();
  }
});

test('a resident whose property is not in the app yet is led to the web application', async ({
  page,
  context,
}) => {
  await page.goto('/');
  await signIn(page, 'moved@example.test');
  await expect(page.getByText('not currently available for your property')).toBeVisible();
  const opened = context.waitForEvent('page');
  await page.getByRole('dialog').getByText('Login', { exact: true }).click();
  await expect((await opened).getByText('Tolva for the Web')).toBeVisible();
  await expect(page.getByText('not currently available for your property')).toBeHidden();
});

for (const [provider, address] of [
  ['Google', '/'],
  ['Apple', '/?os=ios'],
] as const)
  test(`with ${provider}`, async ({ page, services }) => {
    await page.goto(address);
    const answerProvider = async (choice: string) => {
      const opened = page.waitForEvent('popup');
      await page.getByRole('button', { name: provider }).click();
      const popup = await opened;
      const closed = popup.waitForEvent('close'); // by itself, and maybe before the click has returned
      await popup
        .getByText(choice)
        .click()
        .catch(() => undefined);
      await closed;
    };
    await answerProvider('Cancel');
    await expect(page.getByText(`Failed to connect to ${provider}`)).toBeVisible();
    expect(await services.requests({ service: 'api' })).toEqual([]);

    await answerProvider('resident@example.test');
    await isSignedIn(page);
  });

test('staff see the app as a resident', async ({ page, services }) => {
  await page.goto('/spoof');
  await page.getByPlaceholder('user id').fill('102');
  await page.getByPlaceholder('login').fill('staff@example.test');
  await page.getByRole('textbox', { name: 'password' }).fill('tolva-demo');
  await page.getByRole('button', { name: 'Login' }).click();
  await isSignedIn(page);
  const [login] = await services.requests({ path: '/api/login' });
  expect(login?.body).toMatchObject({ spoof_user_id: '102' });
});

test('a sign-up link leads to an account', async ({ page, services }) => {
  await page.goto('/pages/invitations/tolva-welcome');
  await expect(page.getByText('Welcome Casey!')).toBeVisible();
  await page.reload();
  await page.getByRole('button', { name: 'Continue' }).dblclick(); // the second click must not press the next button
  await expect(page.getByText('Fantastic!')).toBeVisible();
  await page.reload();
  await page.getByRole('textbox', { name: 'password', exact: true }).fill('quiet-river');
  await page.getByPlaceholder('confirm password').fill('quiet-rover');
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Password does not match')).toBeVisible();
  expect(await services.requests({ path: '/api/users/activate' })).toEqual([]);

  await page.getByPlaceholder('confirm password').fill('quiet-river');
  await page.getByRole('button', { name: 'Submit' }).dblclick();
  await expect(page.getByText('Welcome!')).toBeVisible();
  await isSignedIn(page);
  expect(await services.requests({ path: '/api/users/activate' })).toHaveLength(1);
});

test('an account whose sign-up got no answer opens at the next press', async ({ page, services }) => {
  await page.goto('/pages/invitations/tolva-welcome');
  await page.getByRole('button', { name: 'Continue' }).click();
  for (const name of ['password', 'confirm password'])
    await page.getByRole('textbox', { name, exact: true }).fill('quiet-river');
  await services.rule({ path: '/api/users/activate', drop: true });
  await services.rule({ path: '/api/login', drop: true });
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText(/Your account may have been created anyway/)).toBeVisible();
  await page.getByRole('button', { name: 'Submit' }).click();
  await isSignedIn(page);
});

test('a sign-up link that was used before is refused, also as an address', async ({ page }) => {
  const linkData = encodeURIComponent('{"token":"used","first_name":"Casey"}');
  for (const address of [
    '/?%2Bclicked_branch_link=true&token=used',
    `/sign-up?linkData=${linkData}`,
    `/sign-up/password?linkData=${linkData}`,
  ]) {
    await page.goto(address);
    await expect(page.getByText('This sign-up link is no longer valid.')).toBeVisible();
    await isSignedOut(page);
  }
});

test('a sign-in link counts only when the server knows its token', async ({ page, services }) => {
  const body = JSON.stringify({ user_or_email: 'resident@example.test', password: 'tolva-demo' });
  const info = await (await fetch(`${services.url}/api/login`, { method: 'POST', body })).json();
  const link = (data: object) =>
    `/?${new URLSearchParams({ '+clicked_branch_link': 'true', mode: 'login', data: JSON.stringify(data) })}`;

  await page.goto(link({ ...info, id_token: `${info.id_token}x` }));
  await expect(page.getByText(/^Failed to login\. /)).toBeVisible();
  await isSignedOut(page);
  expect(await services.requests({ path: '/api/login/refresh' })).toEqual([]);

  await page.goto(link(info));
  await isSignedIn(page);
});

test('a forgotten password is reset by e-mail', async ({ page, services }) => {
  await page.goto('/');
  await page.getByTestId('login_forgotPasswordBtn').click();
  const submit = page.getByRole('button', { name: 'Submit' });
  await page.getByPlaceholder('email address').fill('resident@');
  await expect(submit).toBeDisabled();
  await page.getByPlaceholder('email address').fill('resident@example.test '); // as a phone's keyboard proposes it

  await services.rule({
    path: '/api/password-reset-request',
    status: 500,
    body: { friendly_error: 'Not now.' },
  });
  await submit.click();
  await expect(page.getByText('Failed to reset password. Error: Not now.')).toBeVisible();
  await submit.click();
  await expect(page.getByText('Please check your email')).toBeVisible();
  await isSignedOut(page);
  const requests = await services.requests({ path: '/api/password-reset-request' });
  expect(requests.at(-1)?.body).toEqual({ user_or_email: 'resident@example.test' });
});

test('a switch to the other home shows nothing of the first, also when an answer about it is late', async ({
  page,
  services,
}) => {
  await services.rule({ path: '/api/users/103', hold: 'late' });
  await page.goto('/');
  await signIn(page, 'linked@example.test');
  await expect.poll(() => services.requests({ path: '/api/users/103' })).not.toEqual([]);

  const switchAccount = async () => {
    await page.getByRole('button', { name: 'Switch account' }).click();
    await page.getByRole('button', { name: '305, Harbor Row' }).click();
  };
  await services.rule({ path: '/api/resident/linked-accounts/log-as', status: 403 });
  await switchAccount();
  await expect(page.getByText('Account has been deactivated.')).toBeVisible();
  await switchAccount();
  await expect.poll(() => services.requests({ path: '/api/users/104' })).not.toEqual([]);

  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(page.getByText('Unit 305')).toBeVisible();
  await page.getByRole('button', { name: 'My Account' }).click();
  const email = page.getByText(/^linked.*@example\.test$/).first();
  await expect(email).toHaveText('linked.harbor@example.test');
  const late = page.waitForResponse('**/api/users/103?*');
  await services.release('late');
  await (await late).finished();
  await page.waitForTimeout(300); // any change would be visible by now
  await expect(email).toHaveText('linked.harbor@example.test');
});
