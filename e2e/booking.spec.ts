import type { Page } from '@playwright/test';
import { DateTime } from 'luxon';
import { expect, signIn, test, whileAway } from './test';

// The facilities are in Texas, where it is another day than in this browser for most of the time.
test.use({ timezoneId: 'Pacific/Auckland' });

const inDays = (days: number) => DateTime.now().setZone('America/Chicago').plus({ days });

async function openAmenity(page: Page, name: string) {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'My Property' }).click();
  await page.getByRole('button', { name: 'Amenities' }).click();
  await page.getByRole('button', { name, exact: true }).click();
}

async function showMonth(page: Page, day: DateTime) {
  const month = page.getByRole('button', { name: day.toFormat("LLLL yyyy', choose another year'") });
  const next = page.getByRole('button', { name: 'Next month' });
  await next.waitFor();
  while (!(await month.isVisible())) await next.click();
}
const dayButton = (page: Page, day: DateTime) =>
  page.getByRole('button', { name: day.toFormat('LLLL d, yyyy'), exact: true });

async function pickDay(page: Page, day: DateTime) {
  await page.getByRole('combobox', { name: 'Date' }).click();
  await showMonth(page, day);
  await dayButton(page, day).click();
  await page.getByRole('button', { name: 'Done' }).click();
}

const choose = async (page: Page, field: string, option: string) => {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByRole('button', { name: option, exact: true }).click();
};

async function agreeToWaiver(page: Page) {
  const box = page.getByRole('checkbox', { name: 'I have read and agreed to' });
  await expect(box).toBeDisabled();
  const document = page.context().waitForEvent('request', (asked) => asked.url().endsWith('.pdf'));
  await page.getByRole('button', { name: 'this waiver.' }).click();
  await document;
  await box.click();
}

const resident = { residentUuid: 101, residentName: 'resident', residentUnitName: '4B' };
/** The ids of the demo facilities differ only in their last digit. */
const alone = (facility: number) => ({
  facilityUuid: `5d1e7a40-0000-4000-8000-00000000000${facility}`,
  includeResource: false,
  groupSize: 1,
  ...resident,
});

type Controls = { requests: (match: object) => Promise<{ body?: unknown }[]> };
const getSent = async (services: Controls) =>
  (await services.requests({ method: 'POST', service: 'amenities' })).map(({ body }) => body);

test('a slot with guests, refused once, is booked once with what was chosen', async ({ page, services }) => {
  const day = inDays(3);
  await openAmenity(page, 'Swimming Pool');
  await pickDay(page, day);
  await page.getByRole('button', { name: '2 pm 12 Available', exact: true }).click();
  const bookNow = page.getByRole('button', { name: 'Book Now' });
  await expect(page.getByText('Please choose how many people are coming.')).toBeVisible();
  await choose(page, 'Guests', '3');
  await page.getByRole('checkbox', { name: 'Reserve Cabana' }).click();
  await expect(bookNow).toBeDisabled();
  await agreeToWaiver(page);

  await services.rule({ method: 'POST', path: '*/reservation', status: 409 });
  await bookNow.click();
  await expect(page.getByText(/^Unable to create reservation Error: /)).toBeVisible();
  await bookNow.dblclick();
  await expect(page.getByText('Your reservation is booked!')).toBeVisible();
  const date = day.toISODate();
  const times = { startDate: date, endDate: date, startTime: 1400, endTime: 1500 };
  const booking = { ...alone(1), ...times, groupSize: 3, includeResource: true };
  expect(await getSent(services)).toEqual([booking, booking]);

  // The free places are up to date, the form is empty again, and the signed waiver is valid for a year.
  await page.getByRole('button', { name: '2 pm 9 Available', exact: true }).click();
  await expect(page.getByRole('combobox', { name: 'Guests' })).not.toContainText('3');
  await expect(page.getByRole('button', { name: 'this waiver.' })).toBeHidden();
});

test('the schedule is read again after a long absence, from today on when the picked day is over', async ({
  page,
  services,
}) => {
  await openAmenity(page, 'Swimming Pool');
  const date = page.getByRole('combobox', { name: 'Date' });
  await expect(date).toBeVisible();
  const readings = async () => {
    const all = await services.requests({ service: 'amenities', method: 'GET' });
    return all.filter(({ path }) => path.includes('/availability')).length;
  };
  await expect.poll(readings).toBe(1);
  const comeBackAt = (time: DateTime) => whileAway(page, () => page.clock.setFixedTime(time.toJSDate()));
  await comeBackAt(inDays(0).plus({ minutes: 11 }));
  await expect.poll(readings).toBe(2);

  const tomorrow = inDays(1);
  const today = (await date.textContent()) ?? '';
  await pickDay(page, tomorrow);
  await expect(date).toContainText(tomorrow.toFormat('LLLL d, yyyy'));
  await comeBackAt(inDays(3));
  await expect(date).toHaveText(today); // the services' date, not the browser's
});

test('a whole facility is booked until midnight, and its waiver recorded though the screen was left', async ({
  page,
  services,
}) => {
  const earlier = { [alone(1).facilityUuid]: { signedOn: '2026-05-01T13:30:00.000Z', waiverUuid: 'pool' } };
  await services.change({ facility_settings: { 101: { signedWaivers: earlier } } });
  const day = inDays(2);
  await openAmenity(page, 'Rooftop Terrace');
  await pickDay(page, day);
  await page.getByRole('button', { name: '9 pm Open', exact: true }).click();
  const bookNow = page.getByRole('button', { name: 'Book Now' });
  await page.getByRole('combobox', { name: 'Start Time*' }).click();
  await expect(page.getByRole('button', { name: '9 pm', exact: true })).toBeInViewport(); // although it is far down
  await page.keyboard.press('Escape');
  await choose(page, 'Guests', '1 (Just Me)');
  await choose(page, 'End Time*', '10 pm');
  await agreeToWaiver(page);
  await expect(bookNow).toBeEnabled();
  await choose(page, 'Start Time*', '10:30 pm'); // which is after the end
  await expect(bookNow).toBeDisabled();
  await choose(page, 'End Time*', '12 am');

  await services.rule({ method: 'POST', path: '*/reservation', hold: 'booking' });
  await bookNow.click();
  await expect.poll(() => getSent(services)).toHaveLength(1);
  await page.keyboard.press('Escape'); // the resident doesn't wait for the answer
  await expect(bookNow).toBeHidden();
  await page.goBack();
  await services.release('booking');
  await expect(page.getByText('Your reservation is booked!')).toBeVisible(); // otherwise they would book again
  const date = day.toISODate();
  const times = { startDate: date, endDate: date, startTime: 2230, endTime: 2400 };
  expect(await getSent(services)).toEqual([{ ...alone(2), ...times }]);
  await expect
    .poll(async () => (await services.state()).facility_settings[101].signedWaivers)
    .toEqual({
      ...earlier,
      [alone(2).facilityUuid]: { signedOn: expect.stringMatching(/Z$/), waiverUuid: expect.any(String) },
    });
});

test('a stay over several days, though the answer to its booking gets lost', async ({ page, services }) => {
  const [first, last] = [inDays(5), inDays(8)];
  await openAmenity(page, 'Guest Suite');
  await showMonth(page, first);
  await dayButton(page, first).click();
  const next = page.getByRole('button', { name: 'Next', exact: true });
  await expect(next).toBeDisabled();
  await showMonth(page, last);
  await dayButton(page, last).click();
  await next.click();
  await expect(page.getByText(last.toFormat("LLLL dd, yyyy' | 10:50 AM'"))).toBeVisible();
  await choose(page, 'Guests', '2');
  await services.rule({ method: 'POST', path: '*/reservation', drop: true });
  await page.getByRole('button', { name: 'Book Now' }).dblclick();
  await expect(page.getByText('Your reservation is booked!')).toBeVisible();
  const stay = { startDate: first.toISODate(), endDate: last.toISODate(), startTime: 1500, endTime: 1050 };
  expect(await getSent(services)).toEqual([{ ...alone(4), ...stay, groupSize: 2 }]);
  await expect(next).toBeDisabled();
});

test('a request, for times on the facility’s clock', async ({ page, services }) => {
  const day = inDays(4).startOf('day');
  await openAmenity(page, 'Event Hall');
  await pickDay(page, day);
  await page.getByRole('button', { name: '4 pm 60 Available', exact: true }).click();
  const submit = page.getByRole('button', { name: 'Submit' });
  await expect(page.getByRole('combobox', { name: 'Start Time*' })).toContainText('4:00pm'); // the time that was tapped
  await choose(page, 'Start Time*', '8:00pm');
  await choose(page, 'End Time*', '12:00am');
  await page.getByRole('textbox', { name: 'Notes' }).fill('Forty chairs, please.');
  await expect(submit).toBeDisabled();
  await agreeToWaiver(page);
  await services.rule({ method: 'POST', path: '*/reservation', status: 500 });
  await submit.click();
  await expect(page.getByText(/^Unable to create reservation Error: /)).toBeVisible();
  await submit.dblclick();
  await expect(page.getByText(/^Thanks for submitting a request to reserve Event Hall\./)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Request Reservation' })).toBeVisible();
  const request = {
    ...alone(5),
    startDateTime: day.set({ hour: 20 }).toUTC().toISO(),
    endDateTime: day.plus({ days: 1 }).toUTC().toISO(),
    notes: 'Forty chairs, please.',
  };
  expect(await getSent(services)).toEqual([request, request]);
});
