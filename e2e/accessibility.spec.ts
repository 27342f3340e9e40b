import type { Page } from '@playwright/test';
import { expect, expectAccessible, signIn, test } from './test';

test.use({ contextOptions: { reducedMotion: 'reduce' } });

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const text = (page: Page, words: string | RegExp) => page.getByText(words).filter({ visible: true }).first();

/**
 * Presses the named buttons one after another, and checks each screen as soon as it shows the words beside the name.
 */
async function look(page: Page, steps: readonly (readonly [name: string, words: string | RegExp])[]) {
  for (const [name, words] of steps) {
    await test.step(name, async () => {
      await button(page, name).click();
      await expect(text(page, words)).toBeVisible();
      await expectAccessible(page);
    });
  }
}

test('the signed-out screens', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Login')).toBeVisible();
  await expectAccessible(page);
  await signIn(page, 'resident@example.test', 'wrong');
  await expect(text(page, /Wrong e-mail or password/)).toBeVisible();
  await expectAccessible(page);
  await look(page, [['forgotpassword', 'Password Reset']]);
});

for (const [looks, email] of [
  ['the app’s own look', 'resident@example.test'],
  ['a property’s look', 'branded@example.test'],
] as const) {
  test(`the tabs and the account, in ${looks}`, async ({ page }) => {
    await page.goto('/');
    await signIn(page, email);
    await expect(page.getByRole('tab').first()).toBeVisible();
    await expectAccessible(page);
    await look(page, [
      ['Menu', 'App Settings'],
      ['My Account', 'Payment Reminders'],
      ['About Login', 'Got it!'],
    ]);
  });

  test(`the account’s editor, in ${looks}`, async ({ page }) => {
    await page.goto('/');
    await signIn(page, email);
    await button(page, 'Menu').click();
    await button(page, 'My Account').click();
    await look(page, [
      ['Edit', 'Phone Number'],
      ['Change picture', 'Take a photo'],
    ]);
    await button(page, 'Cancel').click();
    for (const field of ['Frequency', 'Delivery Start Date']) {
      await page.getByRole('combobox', { name: field }).click();
      await expect(page.getByRole('dialog')).toBeInViewport();
      await expectAccessible(page);
      await page.keyboard.press('Escape');
    }
  });

  test(`the payments, in ${looks}`, async ({ page }) => {
    await page.goto('/');
    await signIn(page, email);
    await expect(page.getByRole('tab').first()).toBeVisible();
    await page.goto('/property/payments');
    await expect(button(page, 'Pay Now')).toBeVisible();
    await expectAccessible(page);
    await look(page, [
      ['Auto Payments 1', 'Manage Auto Payments'],
      ['skip Harbor Bank 4821', 'Are you sure you wish to skip?'],
    ]);
  });

  test(`the other screens of the menu, in ${looks}`, async ({ page }) => {
    await page.goto('/');
    await signIn(page, email);
    await look(page, [
      ['Menu', 'App Settings'],
      ['App Settings', 'Terms and Conditions'],
      ['Log out', 'Are you sure you want to log out?'],
      ['Cancel', 'Terms and Conditions'],
      ['Back', /^Good /],
      ['Menu', 'Users'],
      ['Users', /Rivera|Lindqvist/],
    ]);
  });
}

test('documents and the survey', async ({ page }) => {
  await page.goto('/documents');
  await signIn(page, 'resident@example.test');
  await expect(text(page, 'Community rules')).toBeVisible();
  await expectAccessible(page);
  await look(page, [
    ['Back', /^Good /],
    ['Give Feedback', 'How likely are you to recommend'],
    ['Submit', 'Thank you!'],
  ]);
});

test('reserving an amenity', async ({ page }) => {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'My Property' }).click();
  await button(page, 'Amenities').click();
  await look(page, [['Swimming Pool', 'Schedule']]);
  await page.getByRole('combobox', { name: 'Date' }).click();
  await button(page, 'Next month').click();
  await page.getByRole('button', { name: /^\w+ 15, / }).click(); // today's hours may have passed
  await button(page, 'Done').click();
  await page.getByRole('button', { name: /^9 am / }).click();
  await expect(text(page, 'New Reservation')).toBeInViewport();
  await expectAccessible(page);
  await look(page, [
    ['Cancel', '9 am'],
    ['Back', 'View All'],
    ['Guest Suite', 'Stays last 1 to 7 days.'],
    ['Back', 'View All'],
    ['Event Hall', 'Request Reservation'],
    ['Request Reservation', 'Start Time*'],
  ]);
});
