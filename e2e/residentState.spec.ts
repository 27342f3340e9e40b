import type { Page } from '@playwright/test';
import { expect, signIn, signOut, test } from './test';

const tabs = (page: Page) => page.getByRole('tab');
const unit = '/api/units/201';

/** All texts and numbers in the content, also those inside of JSON texts. */
function valuesIn(content: unknown): string[] {
  if (typeof content === 'string' && /^["[{]/.test(content)) {
    try {
      return valuesIn(JSON.parse(content));
    } catch {
      return [content];
    }
  }
  if (typeof content === 'object' && content !== null) return Object.values(content).flatMap(valuesIn);
  return typeof content === 'string' || typeof content === 'number' ? [String(content)] : [];
}

/** The values in everything that the browser keeps for the app. */
async function getStored(page: Page): Promise<string[]> {
  const kept = await page.context().storageState({ indexedDB: true });
  const inPage = await page.evaluate(async () => [
    { ...sessionStorage },
    history.state,
    location.href,
    await Promise.all((await caches.keys()).map(async (name) => (await caches.open(name)).keys())),
  ]);
  return valuesIn([kept, inPage]);
}

test('a reload keeps the sign-in, and the features also when the settings are not answered', async ({
  page,
  services,
}) => {
  const offered = [/Payments/, /Notifications/, /Marketplace/];
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await expect(tabs(page)).toHaveText(offered);
  await page.reload();
  await expect(tabs(page)).toHaveText(offered);

  const path = '/api/users/mobile_settings';
  const statuses = async () => (await services.requests({ path })).map(({ status }) => status);
  await expect.poll(statuses).toEqual([200, 200]); // the tabs are shown before the answer
  await services.rule({ path, status: 500 });
  await page.reload();
  await expect(tabs(page)).toHaveText(offered);
  await expect.poll(statuses).toEqual([200, 200, 500, 200]);
});

test('a sign-out leaves nothing of the resident, and no late answer brings it back', async ({
  page,
  services,
}) => {
  await page.goto('/');
  await expect(page.getByTestId('login_loginBtn')).toBeVisible();
  const ofNobody = await getStored(page);
  await signIn(page, 'resident@example.test');
  await expect.poll(() => services.requests({ path: unit, status: 200 })).toHaveLength(1);
  await expect.poll(() => getStored(page)).toContain('4B'); // the resident's unit
  const ofResident = (await getStored(page)).filter((value) => !ofNobody.includes(value));
  expect(ofResident).toEqual(expect.arrayContaining(['resident@example.test', 'Jordan Rivera']));

  await services.rule({ path: unit, hold: 'late' });
  await page.reload();
  await expect(tabs(page).first()).toBeVisible();
  await expect.poll(async () => (await services.requests({ path: unit })).length).toBe(2);
  await signOut(page);
  const getLeft = async () => (await getStored(page)).filter((value) => ofResident.includes(value));
  await expect.poll(getLeft).toEqual([]); // the chat service still has to hear of it

  const arrived = page.waitForResponse(`**${unit}`);
  await services.release('late');
  await (await arrived).finished();
  await page.waitForTimeout(300); // any change would be stored by now
  expect(await getLeft()).toEqual([]);
  await signIn(page, 'payments@example.test');
  await expect(tabs(page).first()).toBeVisible();
  expect(await getStored(page)).not.toContain('4B');
});

test('what would be lost is told: at “Log out”, and where the phone can store nothing', async ({
  page,
  services,
}) => {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'Chat' }).click();
  await page.getByRole('button', { name: /Bexo/ }).click();
  await page.getByRole('textbox', { name: 'Message' }).fill('This waits'); // the conversation has loaded by now
  await services.chat({ open: false });
  await page.getByRole('button', { name: 'Send' }).click();
  await page.goBack();
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'App Settings' }).click();
  await page.getByText('Log out', { exact: true }).click();
  await expect(page.getByText(/has not been sent yet/)).toBeVisible();

  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new Error('full');
    };
  });
  await page.getByTestId('dialog-Log out').click();
  await expect(page.getByText('Your phone may be full')).toBeVisible();
});
