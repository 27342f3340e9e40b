import type { Page } from '@playwright/test';
import { expect, expectAccessible, signIn, test } from './test';

// The amenities are in Texas, where it is still the day before for most of the day.
test.use({ timezoneId: 'Pacific/Auckland' });

async function openAmenities(page: Page) {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'My Property' }).click();
  await page.getByRole('button', { name: 'Amenities' }).click();
  await expect(page.getByRole('button', { name: 'Swimming Pool', exact: true })).toBeVisible();
}

test('pins that follow each other quickly both survive, and stand first', async ({ page, services }) => {
  const pin = (name: string) => page.getByRole('button', { name: `Pin ${name} to top` });
  await openAmenities(page);
  await services.rule({ path: '/amenities/resident/*', method: 'PATCH', hold: 'pin' });
  await pin('Swimming Pool').click();
  await pin('Rooftop Terrace').click();
  await expect(pin('Rooftop Terrace')).toHaveAttribute('aria-pressed', 'true'); // before the service answers
  await services.release('pin');

  const { facilities } = await services.state();
  const getPinned = async (): Promise<string[]> =>
    (await services.state()).facility_settings[101]?.pinnedFacilityUuids ?? [];
  await expect
    .poll(async () => (await getPinned()).map((id) => facilities[id].name))
    .toEqual(['Swimming Pool', 'Rooftop Terrace']);

  await page.reload();
  await expect(pin('Rooftop Terrace')).toHaveAttribute('aria-pressed', 'true');
  const pins = await page.getByRole('button', { name: /^Pin / }).all();
  const names = await Promise.all(pins.map((button) => button.getAttribute('aria-label')));
  expect(names.slice(0, 3)).toEqual([
    'Pin Rooftop Terrace to top',
    'Pin Swimming Pool to top',
    'Pin Event Hall to top',
  ]);
  await expectAccessible(page);
});

test('a cancelled reservation makes room for the next one, also when its list is left at once', async ({
  page,
  services,
}) => {
  await openAmenities(page);
  await expect(page.getByText('Next: Tomorrow, Swimming Pool 10:00 - 11:00 am')).toBeVisible();
  await page.getByRole('button', { name: 'View All' }).click();
  await expect(page.getByText('4 Guests - Reserved Cabana')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('tab', { name: 'Past' }).click();
  await expect(page.getByText('12 Guests')).toBeVisible();
  await page.getByRole('tab', { name: 'Upcoming' }).click();

  const path = '/amenities/reservation/*';
  const cancel = page.getByRole('button', { name: /^Cancel Swimming Pool/ });
  await services.rule({ path, method: 'DELETE', drop: true, hold: 'answer' }); // cancelled, but the answer is lost
  await cancel.click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(cancel).toBeDisabled();
  await page.getByTestId('headerBack').last().click();
  await services.release('answer');
  await expect(page.getByText('Your reservation for the Swimming Pool has been cancelled.')).toBeVisible();
  await expect(page.getByText(/^Next: .* Guest Suite/)).toBeVisible();
});

test('an amenity shows its photos and its rules', async ({ page }) => {
  await openAmenities(page);
  await page.getByRole('button', { name: 'Rooftop Terrace', exact: true }).click();
  await page.getByRole('button', { name: 'Picture 2 of 3', exact: true }).click();
  await page.getByRole('button', { name: 'Open picture 2 of 3' }).click();
  await expect(page.getByTestId('imageViewer')).toBeVisible();
  await page.getByTestId('imageViewer').getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Picture 2 of 3', exact: true })).toHaveAttribute(
    'aria-pressed',
    'true',
  );
  await page.getByRole('tab', { name: 'Details' }).click();
  await expect(page.getByText('Operating Hours: 10 am - 12 am')).toBeVisible();
  await expect(page.getByText('You may bring up to 20 people, including yourself')).toBeVisible();
  await expectAccessible(page);
});
