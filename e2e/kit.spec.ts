import type { Locator, Page } from '@playwright/test';
import { expect, expectAccessible, test } from './test';

// The views that all screens share, on a page that shows only them.
test.use({ webRoot: 'build/gallery' });

async function open(page: Page, section: string) {
  // A development build connects to the server that made it, and reloads the page if that is gone.
  await page.routeWebSocket(/\/(hot|message)$/, () => undefined);
  await page.goto(`/gallery?only=${encodeURIComponent(section)}`);
}

const button = (place: Page | Locator, name: string) => place.getByRole('button', { name, exact: true });

async function placeOf(view: Locator) {
  const box = await view.boundingBox();
  if (!box) throw new Error('The view is not on the screen');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2, top: box.y };
}

/** Waits until the view has stopped moving and can be pressed. */
async function centreOf(view: Locator) {
  await view.hover();
  return placeOf(view);
}

type Point = { x: number; y: number };

/** Holds the mouse down from one point to the other, as a finger would. */
async function pull(page: Page, from: Point, by: Partial<Point>) {
  const { x = 0, y = 0 } = by;
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x + x / 2, from.y + y / 2, { steps: 5 });
  await page.mouse.move(from.x + x, from.y + y, { steps: 5 });
  await page.mouse.up();
}

const caretOf = (field: Locator) => field.evaluate((input: HTMLInputElement) => input.selectionStart);

test('a masked number can be corrected in its middle', async ({ page }) => {
  await open(page, 'Fields');
  const phone = page.getByRole('textbox', { name: 'Phone' });
  await expect(phone).toHaveValue('(512) 555-0143');

  await phone.press('Home');
  for (let step = 0; step < 7; step++) await phone.press('ArrowRight');
  await phone.press('Backspace'); // the first 5 after the blank
  await expect(phone).toHaveValue('(512) 550-143');
  await phone.press('7');
  await expect(phone).toHaveValue('(512) 755-0143');
  expect(await caretOf(phone)).toBe(7);

  await phone.press('End');
  for (let digit = 0; digit < 7; digit++) await phone.press('Backspace');
  await expect(phone).toHaveValue('(512');
  await phone.pressSequentially('5559999000');
  await expect(phone).toHaveValue('(512) 555-9999');

  await phone.fill('+1 (555) 123-4567'); // as a browser fills it in
  await expect(phone).toHaveValue('(555) 123-4567');
  await phone.fill('٥١٢٥٥٥٠١٤٣'); // as an Arabic number pad types it
  await expect(phone).toHaveValue('(512) 555-0143');

  const card = page.getByRole('textbox', { name: 'Card Number' });
  await card.pressSequentially('378282246310005');
  await expect(card).toHaveValue('3782 822463 10005');
});

test('a date that does not exist is not taken', async ({ page }) => {
  await open(page, 'Dates');
  const date = page.getByRole('textbox', { name: 'Start Date' });
  const taken = page
    .getByTestId('gallery-MaterialDatePicker')
    .getByText(/value=/)
    .first();

  await date.fill('2026-02-30');
  await expect(date).toHaveValue('2026-02-30');
  await expect(taken).toContainText('"2026-03-14"');
  await date.fill('2028-02-29');
  await expect(taken).toContainText('"2028-02-29"');
});

test('a date and time are picked within their limits', async ({ page }) => {
  await page.clock.install({ time: new Date(2026, 2, 10, 14, 2) });
  await open(page, 'Dates');
  await page.getByRole('combobox', { name: 'Start', exact: true }).click();
  const picker = page.getByTestId('date-picker');

  await expect(button(picker, 'March 9, 2026')).toBeDisabled();
  await button(picker, 'Next month').click();
  await button(picker, 'April 2, 2026').click();
  await button(picker, 'AM').click();
  await button(picker, "9 o'clock").click();
  await button(picker, '30 minutes').click();
  await button(picker, 'Done').click();
  await expect(page.getByRole('combobox', { name: 'Start', exact: true })).toContainText('4/2/26 9:30 AM');

  await page.getByRole('combobox', { name: 'Visit' }).click();
  await expect(button(picker, 'March 15, 2026')).toBeDisabled();
  await button(picker, 'March 16, 2026').click();
  await button(picker, 'Done').click();
  await expect(page.getByRole('combobox', { name: 'Visit' })).toContainText('3/16/26');
});

test('only the ends of a tree can be chosen', async ({ page }) => {
  await open(page, 'Fields');
  const field = page.getByRole('combobox', { name: 'Category' });
  await field.click();
  await button(page, 'Plumbing').click();
  await button(page, 'Kitchen').click();
  await button(page, 'Leaking tap').click();
  await expect(field).toContainText('Leaking tap');
  await expect(button(page, 'Plumbing')).toBeHidden();
});

test('a sheet goes with a swipe, a tap beside it or the Escape key', async ({ page }) => {
  await open(page, 'Sheets and dialogs');
  const sheet = page.getByTestId('sheet');
  const opener = button(page, 'Open sheet');
  const ways = [
    async () => pull(page, await centreOf(sheet), { y: 60 }),
    () => page.getByTestId('sheet-backdrop').click({ position: { x: 200, y: 100 } }),
    () => page.keyboard.press('Escape'),
  ];
  for (const leave of ways) {
    await opener.click();
    await expect(sheet).toBeInViewport({ ratio: 1 });
    await leave();
    await expect(sheet).toBeHidden();
  }
  await expect(opener).toBeFocused();
});

test('long text scrolls in its sheet, which a swipe from its upper edge closes', async ({ page }) => {
  await open(page, 'Sheets and dialogs');
  await button(page, 'Open long sheet').click();
  const sheet = page.getByTestId('longSheet');
  await expect(sheet).toBeInViewport({ ratio: 1 });
  const { x, y, top } = await centreOf(sheet);

  await page.mouse.move(x, y);
  await page.mouse.wheel(0, 300);
  const isScrolled = () => page.getByTestId('terms').evaluate((terms) => terms.scrollTop > 0);
  await expect.poll(isScrolled).toBe(true);
  await pull(page, { x, y }, { y: 200 });
  await expect(sheet).toBeInViewport({ ratio: 1 });
  await pull(page, { x, y: top + 10 }, { y: 200 });
  await expect(sheet).toBeHidden();

  await button(page, 'Long alert').click();
  await expect(button(page, 'OK')).toBeInViewport({ ratio: 1 });
});

test('questions are answered with the keyboard, which comes back to where it was', async ({ page }) => {
  await open(page, 'Sheets and dialogs');
  const opener = button(page, 'confirm');
  const question = page.getByRole('alertdialog', { name: 'Delete this code?' });

  await opener.press('Enter');
  await expect(question).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(button(question, 'Cancel')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();
  await expect(opener).toBeFocused();

  await button(page, 'Leave').press('Enter');
  await button(page, 'yes').press('Enter');
  await expect(page.getByRole('alertdialog', { name: 'Left' })).toBeVisible(); // what "yes" led to
});

test('a question answers no tap before it stands, and lets none through while it goes', async ({ page }) => {
  await page.clock.install();
  await open(page, 'Sheets and dialogs');
  const opener = button(page, 'Ask');
  const question = page.getByRole('dialog', { name: 'Are you sure you want to leave this event?' });
  const tap = ({ x, y }: Point) => page.mouse.click(x, y);
  const below = await centreOf(opener);
  await page.clock.pauseAt(Date.now() + 60_000);

  await tap(below);
  await page.clock.runFor(290);
  const yes = await placeOf(button(question, 'Yes'));
  await tap(yes);
  await page.clock.runFor(1000);
  await expect(question).toBeInViewport();
  await tap(yes);
  await page.clock.runFor(100);
  await tap(below);
  await page.clock.runFor(1000);
  await expect(question).toBeHidden();
});

test('the space key chooses, switches and opens', async ({ page }) => {
  await open(page, 'Content');
  await page.getByRole('tab', { name: 'notifications' }).press('Space');
  await expect(page.getByText('No notifications')).toBeVisible();
  const optIn = page.getByRole('switch', { name: 'Opted In' });
  await optIn.press('Space');
  await expect(page.getByRole('switch', { name: 'Opted Out' })).not.toBeChecked();

  await open(page, 'Fields');
  await page.getByRole('combobox', { name: 'Month' }).press('Space');
  await expect(button(page, 'March')).toBeVisible();
});

test('a row pulled to the left uncovers its action', async ({ page }) => {
  await open(page, 'Rows');
  await expect(button(page, 'Delete')).toHaveCount(3); // the code for swiping has loaded
  const dog = page.getByTestId('row-Dog');
  const place = await centreOf(dog);
  await pull(page, place, { x: -30 });
  await expect.poll(async () => (await centreOf(dog)).x).toBe(place.x);

  await pull(page, place, { x: -150 });
  await button(page, 'Delete').nth(1).click();
  await expect(dog).toBeHidden();
  await expect(page.getByTestId('row-Cat')).toBeVisible();
});

test('a list is pulled down to refresh it, without pressing the row under the mouse', async ({ page }) => {
  await open(page, 'Rows');
  const refresh = button(page, 'Refresh');
  const row = await centreOf(page.getByTestId('row-Row 2'));
  await pull(page, row, { y: 60 });
  await expect(refresh).not.toHaveAttribute('aria-busy', 'true');
  await pull(page, row, { y: 200 });
  await expect(refresh).toHaveAttribute('aria-busy', 'true');
  await expect(refresh).not.toHaveAttribute('aria-busy', 'true');
});

test('the pages of a wizard follow its buttons, not a swipe', async ({ page }) => {
  await open(page, 'Steps and menus');
  const first = button(page, 'Next after Amount');
  const second = button(page, 'Next after Method');
  const { x, y } = await centreOf(page.getByText('Amount', { exact: true }));
  await pull(page, { x, y }, { x: -250 });
  await expect(first).toBeInViewport();
  await expect(second).not.toBeInViewport();

  await first.click();
  await expect(second).toBeInViewport({ ratio: 1 });
  await expect(first).not.toBeInViewport();
  await expect(page.getByRole('progressbar', { name: 'Step 2 of 3' })).toBeVisible();
  await button(page, 'Back from Method').click();
  await expect(page.getByRole('progressbar', { name: 'Step 1 of 3' })).toBeVisible();
  await first.click({ trial: true }); // it can be reached again, wherever the page was scrolled to
});

test('nothing moves for a resident who asked for less motion', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await open(page, 'Waiting');
  await expect(page.getByRole('progressbar', { name: 'Loading' }).first()).toBeVisible();
  expect(await page.evaluate(() => document.getAnimations().length)).toBe(0);

  await open(page, 'Steps and menus');
  await button(page, 'Next after Amount').click();
  expect((await button(page, 'Next after Method').boundingBox())?.x).toBeLessThan(100);
});

test('a picture opens as large as the screen, at the chosen one', async ({ page }) => {
  await open(page, 'Cards and pictures');
  await button(page, 'Picture 2 of 3').click();
  await button(page, 'Open the picture').click();
  const viewer = page.getByTestId('imageViewer');
  await expect(viewer).toBeInViewport({ ratio: 1 });
  await expect(viewer.getByRole('progressbar')).toBeHidden(); // from now on it can be swiped
  const shown = () =>
    viewer
      .locator('img')
      .evaluateAll((pictures) =>
        pictures
          .filter((picture) => Math.abs(picture.getBoundingClientRect().left) < 1)
          .map(
            (picture) => /(One|Two|Three)/.exec(decodeURIComponent((picture as HTMLImageElement).src))?.[0],
          ),
      );
  await expect.poll(shown).toEqual(['Two']);
  await pull(page, await centreOf(viewer), { x: -250 });
  await expect.poll(shown).toEqual(['Three']);
  await button(viewer, 'Back').click();
  await expect(viewer).toBeHidden();
});

test('the floating menu takes the keyboard with it and gives it back', async ({ page }) => {
  await open(page, 'Steps and menus');
  const menu = button(page, 'More').first();
  const item = page.getByRole('menuitem', { name: 'Schedule' });
  await menu.click();
  await page.getByLabel('Close menu').click({ position: { x: 20, y: 20 } });
  await expect(item).toBeHidden();
  await menu.press('Enter');
  await page.keyboard.press('Tab');
  await expect(item).toBeFocused();
  await page.keyboard.press('ArrowDown');
  await expect(item).not.toBeFocused();
  await page.keyboard.press('Escape');
  await expect(item).toBeHidden();
  await expect(menu).toBeFocused();
});

for (const look of ['default', 'property'])
  test(`every view can be read and used in the ${look} look`, async ({ page }) => {
    await page.routeWebSocket(/\/(hot|message)$/, () => undefined);
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.goto(`/gallery?look=${look}`);
    const titles = page.getByTestId('gallery-section');
    await titles.first().waitFor();
    for (const title of await titles.allTextContents())
      await test.step(title, async () => {
        await page.goto(`/gallery?look=${look}&only=${encodeURIComponent(title)}`);
        await expect(titles).toHaveText([title]);
        await page.setViewportSize({ width: 390, height: 4000 }); // only visible content is checked
        await expectAccessible(page);
        await page.setViewportSize({ width: 390, height: 844 });
      });
  });
