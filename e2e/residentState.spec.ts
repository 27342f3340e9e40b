import type { Page } from '@playwright/test';
import { expect, signIn, test } from './test';

const tabs = (page: Page) => page.getByRole('tab');

/** Everything that the browser keeps, as plain text. */
const stored = async (page: Page) => {
  const text = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
  return text.replaceAll('\\', '');
};

async function signOut(page: Page) {
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'App Settings' }).click();
  await page.getByText('Log out', { exact: true }).click();
  await page.getByTestId('dialog-Log out').click();
  await expect(page.getByTestId('login_loginBtn')).toBeVisible();
}

test('without an answer about the settings, the features of the last start are there', async ({
  page,
  services,
}) => {
  const offered = [/Payments/, /Notifications/, /Marketplace/];
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await expect(tabs(page)).toHaveText(offered);
  await services.rule({ path: '/api/users/mobile_settings', status: 500 });
  await page.reload();
  await expect(tabs(page)).toHaveText(offered);
});

test('a sign-out leaves nothing of the resident, and no late answer brings it back', async ({
  page,
  services,
}) => {
  const traces = /Jordan|Rivera|resident@example|5125550101|"id":(101|201)\b/;
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect.poll(() => stored(page)).toMatch(/"id":201\b/); // his unit
  await services.rule({ path: '/api/units/201', hold: 'late' });
  await page.reload();
  await expect(tabs(page).first()).toBeVisible();
  await signOut(page);
  expect(await stored(page)).not.toMatch(traces);
  const guides = async () => JSON.stringify(await services.requests({ service: 'guides' }));
  await expect.poll(guides).toContain('endSession');

  await signIn(page, 'payments@example.test');
  await expect(tabs(page).first()).toBeVisible();
  const arrived = page.waitForResponse('**/api/units/201');
  await services.release('late');
  await (await arrived).finished();
  await page.waitForTimeout(300); // what it would have changed would be stored by now
  expect(await stored(page)).not.toMatch(traces);
});
