import { expect, signIn, test } from './test';

test('a request for an amenity, refused once and sent again as it was typed', async ({ page, services }) => {
  await services.change({ feature_flags: { 'amenity-resident-mobile': 'legacy' } });
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'My Property' }).click();
  await page.getByRole('button', { name: 'Amenities' }).click();
  await page.getByRole('button', { name: 'Rooftop Lounge' }).click();
  await expect(page.getByRole('link', { name: 'https://www.example.com/rooftop' })).toBeVisible();
  await page.getByRole('button', { name: 'Reserve', exact: true }).last().click();

  const path = /send_request_reservation/;
  await page.getByRole('textbox', { name: 'Notes' }).fill('Twelve people, no music.');
  await services.rule({ path: '*/send_request_reservation', status: 500 });
  const submit = page.getByRole('button', { name: 'Submit' });
  await submit.click();
  await expect(page.getByText(/^Unable to request reservation\. Error: /)).toBeVisible();
  await submit.dblclick();
  await expect(page.getByText(/Thanks for submitting a request to reserve Rooftop Lounge\./)).toBeVisible();
  await expect(page.getByRole('link', { name: 'https://www.example.com/rooftop' })).toBeVisible();
  expect((await services.state()).amenity_requests).toEqual([
    { description: 'Twelve people, no music.', amenity_id: 31, user_id: 101 },
  ]);
  expect((await services.requests()).filter((request) => path.test(request.path))).toHaveLength(2);
});
