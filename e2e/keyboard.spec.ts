import type { Page } from '@playwright/test';
import { expect, test } from './test';

type Role = Parameters<Page['getByRole']>[0];

/** Presses Tab until the control has the focus. Fails if Tab doesn't reach it. */
async function reach(page: Page, role: Role, name: string | RegExp) {
  const control = page.getByRole(role, { name, exact: true }).filter({ visible: true }).last();
  await expect(control).toBeVisible();
  for (let presses = 0; presses < 60; presses++) {
    if (await control.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press('Tab');
  }
  throw new Error(`Tab doesn't lead to ${name}`);
}
async function press(page: Page, name: string | RegExp, role: Role = 'button') {
  await reach(page, role, name);
  await page.keyboard.press('Enter');
}
async function choose(page: Page, question: string, ...answers: string[]) {
  await press(page, question, 'combobox');
  for (const answer of answers) await press(page, answer);
}
/** Types each entry and presses Enter, which leads to the next field, like the button of a phone's keyboard. */
async function type(page: Page, first: string, entries: readonly string[]) {
  await reach(page, 'textbox', first);
  for (const entry of entries) {
    await page.keyboard.type(entry);
    await page.keyboard.press('Enter');
  }
}

test('a form of each feature is filled in without a mouse', async ({ page, services }) => {
  await page.goto('/');
  await type(page, 'email', ['resident@example.test', 'tolva-demo']);

  await press(page, 'Codes of Front Door');
  await press(page, 'Add a temporary code');
  await type(page, 'Code', ['5501']);
  await expect(page.getByRole('button', { name: 'Extend 5501' })).toBeVisible();

  await page.goto('/property/work-order');
  await reach(page, 'textbox', 'Describe Issue');
  await page.keyboard.type('The sink drips.');
  await choose(page, 'Category', 'Electrical', 'Other');
  await choose(page, 'Which room?', 'Kitchen');
  await choose(page, 'What needs attention?', 'Sink');
  await press(page, 'Submit');
  await expect(page.getByRole('tab', { name: 'history', selected: true })).toBeVisible();

  await page.goto('/property/payments');
  await press(page, /^Payment Methods/);
  await press(page, 'Create a Payment Method');
  await press(page, /^Payment Card/);
  await type(page, 'Name on Card', [
    'Mary Smith',
    '4242424242424242',
    '1227',
    '123',
    '12 Elm Street',
    'Austin',
  ]);
  await page.keyboard.type('78701');
  await choose(page, 'State', 'Texas');
  await press(page, 'Save');
  await expect(page.getByText('Success', { exact: true })).toBeVisible();
  expect(await services.requests({ operation: 'createPaymentCard' })).toHaveLength(1);

  await page.goto('/community');
  await press(page, /^The pool opens/);
  await reach(page, 'textbox', 'Comment');
  await page.keyboard.type('See you there!');
  await press(page, 'post');
  await expect(page.getByText('See you there!')).toBeVisible();
});
