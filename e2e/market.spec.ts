import { expect, signIn, test } from './test';

test('devices, discounts and deals, each opened as what it is', async ({ page, context, services }) => {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'Marketplace' }).click();
  await expect(page.getByText('Jordan, Get More With Tolva!')).toBeVisible();

  await page.getByText('Visit the Store').click();
  const opened = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Smart Plug Duo' }).dblclick();
  await expect(await opened).toHaveURL(/\/offers\/1/);
  expect(context.pages()).toHaveLength(2);
  await page.getByTestId('headerBack').last().click();

  await services.rule({ path: '/api/cards', status: 500 });
  await page.getByText('Exclusive Tolva Resident Discounts').click();
  await expect(page.getByText(/^Unable to get discounts\. Error: /)).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('20% off the first visit')).toBeVisible();
  await page.getByTestId('headerBack').last().click();
  await services.change({ cards: { groupon: [] } });
  await page.getByText('Deals Powered By Groupon').click();
  await expect(page.getByRole('link', { name: 'GROUPON' })).toBeVisible();
});

test('a home without a hub is warned before it buys devices', async ({ page, services }) => {
  await services.change({ default_settings: { tolva_smart: false } });
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'Marketplace' }).click();
  await page.getByText('Visit the Store').click();
  await expect(page.getByText("Sorry, you don't have Tolva Smart!")).toBeVisible();
  await page.getByRole('button', { name: 'Go Back' }).click();
  await page.getByText('Visit the Store').click();
  await page.getByRole('button', { name: 'Continue Anyway' }).click();
  await expect(page.getByText('Leak Sensor')).toBeVisible();
  await page.getByTestId('headerBack').last().click();
  await expect(page.getByText('Have Alexa do it!')).toBeVisible();
});

test('residents who only pay here find the deals too', async ({ page, services }) => {
  await services.change({ settings: { 102: { groupon_marketplace: true } } });
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await page.getByRole('tab', { name: 'Marketplace' }).click();
  await page.getByText('Deals Powered By Groupon').click();
  await expect(page.getByText('Taqueria Sol')).toBeVisible();
});
