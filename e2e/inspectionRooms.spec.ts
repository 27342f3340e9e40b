import type { Page } from '@playwright/test';
import { chooseFile, expect, expectAccessible, signIn, signOut, test } from './test';

type Services = Parameters<Parameters<typeof test>[2]>[0]['services'];

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
const room = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^(Not complete )?${name} \\d`) });
const rating = (page: Page, item: string, name: string) =>
  page.getByRole('radiogroup', { name: item, exact: true }).getByRole('radio', { name, exact: true });

/** The kitchen alone; the terms have been accepted. */
const small = { first_rooms: [3], checklists: { 101: { tcSignOff: 'Yes' } } };

async function openRooms(page: Page) {
  await page.getByRole('tab', { name: 'My Property' }).click();
  await press(page, /Move-in Checklist, due/);
  await press(page, /(Launch|Return to) Checklist/);
}

async function rateRest(page: Page) {
  for (const group of await page.getByRole('radiogroup').all())
    if ((await group.getByRole('radio', { checked: true }).count()) === 0)
      await group.getByRole('radio', { name: 'Good' }).click();
}

async function addPhoto(page: Page, name: string) {
  await press(page, 'Add Photo');
  await chooseFile(page, 'Select from library', name);
  await expect(page.getByRole('img', { name: /^Photo/ }).last()).toBeVisible();
}

/** The rooms that the service has saved, each with the names of its photos. */
async function getSaved(services: Services) {
  const { inspected_rooms } = await services.state();
  type Item = { images: { fileName: string }[] };
  type Room = { roomName: string; residentRoomCheckListInfo: Item[] };
  return (inspected_rooms[101] ?? []).map(({ roomName, residentRoomCheckListInfo }: Room) => [
    roomName,
    ...residentRoomCheckListInfo.flatMap(({ images }) =>
      images.map(({ fileName }) => fileName.replace(/^.*-/, '')),
    ),
  ]);
}

test('an inspection goes on where it was left, and no room or photo arrives twice', async ({
  page,
  services,
}) => {
  await services.change(small);
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await openRooms(page);
  await room(page, 'Kitchen').click();
  await rating(page, 'Refrigerator', 'Dirty').click();
  await page.getByRole('textbox', { name: 'Comments*' }).fill('  Crumbs');
  await addPhoto(page, 'one.png');
  await addPhoto(page, 'two.png');
  await rateRest(page);
  await expect(room(page, 'Kitchen')).toHaveText(/8\/8 Complete/);
  await press(page, 'Add Another Room');
  await page.getByRole('radio', { name: 'Bathroom' }).click();
  await press(page, 'Add Room');
  await expect(room(page, 'Bathroom # 1')).toBeVisible();

  await press(page, 'Checklist Instructions');
  await page.reload();
  await press(page, 'Launch Checklist'); // nothing was sent, but all entries are still there
  await expect(room(page, 'Kitchen')).toHaveText(/8\/8 Complete/);
  await expect(page.getByRole('img', { name: 'Photo 2' })).toBeVisible();

  const failure = page.getByText(/^Unable to submit checklist\./);
  const saveInVain = async (path: string) => {
    await services.rule({ path: `/checklist/${path}`, method: path === photos ? 'PUT' : 'POST', drop: true });
    await press(page, 'Save & Exit');
    await expect(failure).toBeVisible();
    await press(page, 'Close');
    await expect(failure).toBeHidden();
  };
  const photos = 'ResidentCheckListImage';
  await saveInVain('ResidentCheckListTemplate'); // the service has done it, but its answer is lost
  await saveInVain(photos);
  await services.rule({ path: `/checklist/${photos}`, hold: 'second photo' });
  await press(page, 'Save & Exit');
  await expect(page.getByText('Photo 1 of 1')).toBeVisible();
  await press(page, 'Cancel'); // it takes too long
  await services.release('second photo');
  await press(page, 'Save & Exit');
  await expect(page.getByText(/^Your Move-in Checklist is saved\. Come back before \d/)).toBeVisible();
  expect(await getSaved(services)).toEqual([['Kitchen', 'one.png', 'two.png'], ['Bathroom # 1']]);
  expect((await services.state()).inspected_rooms[101][1].categoryId).toBe(5); // the next one is counted by it
  expect(await services.requests({ method: 'PUT', path: `/checklist/${photos}` })).toHaveLength(2);

  await expect(page.getByText('Finish Move-in Checklist')).toBeVisible();
  await page.reload();
  await openRooms(page);
  await expect(room(page, 'Kitchen')).toHaveText(/8\/8 Complete/);
  await press(page, 'Remove photo 1');
  await rating(page, 'Dishwasher', 'NA').click();
  await press(page, 'Remove Bathroom # 1');
  await press(page, 'Remove');
  await expect(page.getByText('Your room was successfully removed from your checklist.')).toBeVisible();
  await expect(room(page, 'Bathroom # 1')).toHaveCount(0);
  await expect(rating(page, 'Dishwasher', 'NA')).toBeChecked(); // the rooms were read again
  await press(page, "I'm Finished");
  await expect(page.getByText('Checklist Summary')).toBeVisible();
  expect(await getSaved(services)).toEqual([['Kitchen', 'two.png']]);
});

test('finishing too early names the unfinished rooms, and opens the first of them', async ({
  page,
  services,
}) => {
  await services.change({ ...small, first_rooms: [3, 5] });
  const noTypes = { path: '/checklist/CheckListCategory', status: 500 };
  await services.rule(noTypes); // for the room types, which are read when the list opens
  await services.rule(noTypes); // and again when they are needed
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await openRooms(page);
  await room(page, 'Kitchen').click();
  await rateRest(page);
  await press(page, 'Add Another Room');
  await press(page, 'Try again');
  await press(page, 'Add Room');
  await expect(page.getByText('Please select a room type')).toBeVisible();
  await page.getByRole('radio', { name: 'Bathroom' }).click();
  await press(page, 'Change the name');
  await page.getByRole('textbox', { name: 'Room Name' }).fill('bathroom ');
  await press(page, 'Add Room');
  await expect(page.getByText('Room name already in use')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('textbox', { name: 'Room Name' }).fill('Upstairs');
  await press(page, 'Add Room');
  const toilet = rating(page, 'Toilet', 'Repair');
  await toilet.evaluate((button) => button.scrollIntoView({ block: 'end' }));
  await toilet.click();
  await expect(page.getByRole('button', { name: 'Add Photo' })).toBeInViewport({ ratio: 1 });
  await expectAccessible(page);

  await press(page, "I'm Finished");
  await expect(page.getByText('You have a few more items to complete in the following rooms.')).toBeVisible();
  await press(page, 'Fix it now');
  await expect(room(page, 'Bathroom')).toHaveAttribute('aria-expanded', 'true');
  await expect(room(page, 'Bathroom')).toBeInViewport();
  await expect(room(page, 'Kitchen')).toHaveAttribute('aria-expanded', 'false');
  expect(await getSaved(services)).toEqual([]);
});

test('what wasn’t saved outlives a restart, a look at the other home and an expired sign-in, and ends with “Log out”', async ({
  page,
  services,
}) => {
  const begun = { id: null, checklistStatus: 'Not Started', tcSignOff: 'Yes' };
  await services.change({ ...small, checklists: { 103: begun, 104: begun } });
  const goTo = async (home: string) => {
    await page.getByRole('button', { name: 'Switch account' }).click();
    await press(page, home);
    await expect(page.getByRole('tab', { name: 'My Property' })).toHaveAttribute('aria-selected', 'false');
  };
  const expectComplete = async (count: string) => {
    await openRooms(page);
    await expect(room(page, 'Kitchen')).toHaveText(new RegExp(`${count} Complete`));
  };
  const leave = async () => {
    await press(page, 'Checklist Instructions');
    await press(page, 'My Property');
  };

  await page.goto('/');
  await signIn(page, 'linked@example.test');
  await openRooms(page);
  await room(page, 'Kitchen').click();
  await rating(page, 'Refrigerator', 'Dirty').click();
  await page.getByRole('textbox', { name: 'Comments*' }).fill('Crumbs');
  await addPhoto(page, 'one.png');
  await rating(page, 'Dishwasher', 'Good').click();
  await expect(room(page, 'Kitchen')).toHaveText(/2\/8 Complete/);
  await page.reload();
  await press(page, 'Launch Checklist');
  await expect(room(page, 'Kitchen')).toHaveText(/2\/8 Complete/);
  await leave();

  await goTo('305, Harbor Row');
  await expectComplete('0/8');
  await leave();
  await goTo('1C, Larkspur Commons');
  await expectComplete('2/8');
  await leave();

  await services.expire('id');
  await services.rule({ path: '/api/login/refresh', status: 401 });
  await press(page, 'Amenities');
  await expect(page.getByTestId('login_loginBtn')).toBeVisible();
  await page.reload();
  await signIn(page, 'linked@example.test');
  await expectComplete('2/8');
  await expect(page.getByRole('img', { name: 'Photo 1' })).toBeVisible();
  await leave();

  await signOut(page);
  await signIn(page, 'linked@example.test');
  await expectComplete('0/8');
});
