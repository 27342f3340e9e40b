import type { Browser, Page } from '@playwright/test';
import { expect, expectAccessible, signIn, signOut, test } from './test';

const seen = { visible: true }; // the screens beneath are still there
const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter(seen);
const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).filter(seen);
const input = (page: Page) => page.getByRole('textbox', { name: 'Message' });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const back = (page: Page) => page.getByTestId('headerBack').last().click();

async function openChat(page: Page, email = 'resident@example.test') {
  await page.goto('/');
  await signIn(page, email);
  await tab(page, 'Chat').click();
}

async function write(page: Page, words: string) {
  await input(page).fill(words);
  await page.getByRole('button', { name: 'Send' }).click();
}

/** Opens the chat of the resident's household, in a browser of their own. */
async function openHousehold(browser: Browser, baseURL: string | undefined, email: string) {
  const page = await (await browser.newContext({ baseURL, hasTouch: true })).newPage();
  await openChat(page, email);
  await row(page, /4B Residents/).click();
  return page;
}

test('two residents write to each other', async ({ browser, baseURL, services }) => {
  const jordan = await openHousehold(browser, baseURL, 'resident@example.test');
  const alex = await openHousehold(browser, baseURL, 'alex.rivera@example.test');
  await write(jordan, 'Who has the key of the bike room?');
  await expect(text(alex, 'Who has the key of the bike room?')).toBeVisible();
  await write(alex, 'I do.');
  await write(alex, 'Coming down!');
  for (const words of ['I do.', 'Coming down!']) await expect(text(jordan, words)).toHaveCount(1);

  /** Whether a member has read the last thing that the other one wrote. */
  async function hasRead(member: string, other: string) {
    const { rooms, entries } = (await services.state()).chat;
    const last = entries['unit-201'].findLast(({ from }: { from: string }) => from === other);
    return rooms['unit-201'].read_until[member] >= last.created_at;
  }
  await expect.poll(() => hasRead('101', '106')).toBe(true);
  await expect.poll(() => hasRead('106', '101')).toBe(true);
  await expectAccessible(jordan);
  await Promise.all([jordan.context().close(), alex.context().close()]);
});

test('what is written without a connection goes out by itself, in order', async ({ browser, baseURL }) => {
  const jordan = await openHousehold(browser, baseURL, 'resident@example.test');
  const alex = await openHousehold(browser, baseURL, 'alex.rivera@example.test');
  await jordan.context().setOffline(true);
  await write(jordan, 'The lift is stuck');
  await write(jordan, 'I am in it');
  await expect(text(jordan, 'Not sent yet')).toBeVisible();
  await jordan.context().setOffline(false);
  await expect(text(alex, 'I am in it')).toBeVisible();
  await expect(text(alex, /^(The lift is stuck|I am in it)$/)).toHaveText([
    'The lift is stuck',
    'I am in it',
  ]);
  await expect(text(jordan, 'Not sent yet')).toBeHidden();
  await Promise.all([jordan.context().close(), alex.context().close()]);
});

const fromOffice = (message: string) => ({ channel: 'management-101', from: 109, message });

test('nothing is missing after the connection was cut', async ({ page, services }) => {
  await openChat(page);
  await row(page, /Management/).click();
  await expect(text(page, 'It is, and it will wait for you. We are here until six.')).toBeVisible();
  await services.chat({ open: false });
  await expect(text(page, 'Connecting...')).toBeVisible();
  await services.chat(fromOffice('First of two'));
  await services.chat(fromOffice('Second of two'));
  await services.chat({ open: true });
  await expect(text(page, 'First of two')).toBeVisible();
  await expect(text(page, 'Second of two')).toBeVisible();
  await expect(text(page, 'Connecting...')).toBeHidden();

  // A live message doesn't keep the app from loading the ones that it missed before.
  await back(page);
  await services.chat({ open: false });
  await services.chat(fromOffice('Missed'));
  await services.chat({ open: true });
  await expect(row(page, /Missed/)).toBeVisible();
  await services.chat(fromOffice('Live'));
  await expect(row(page, /Live/)).toBeVisible();
  await row(page, /Management/).click();
  await expect(text(page, 'Live')).toBeVisible();
  await expect(text(page, 'Missed')).toBeVisible();

  // Neither does a list that was requested before.
  await back(page);
  const count = async (operation: string, path: string) =>
    (await services.requests({ operation, path })).length;
  const [lists, notices] = [
    await count('getGroupChannels', ''),
    await count('loadNextMessages', 'notices-101'),
  ];
  await services.rule({ event: 'getGroupChannels', hold: 'list' });
  await services.chat({ open: false });
  await services.chat({ open: true });
  await expect.poll(() => count('getGroupChannels', '')).toBeGreaterThan(lists);
  await services.chat(fromOffice('Meanwhile'));
  await expect(row(page, /Meanwhile/)).toBeVisible();
  await services.release('list');
  await expect.poll(() => count('loadNextMessages', 'notices-101')).toBeGreaterThan(notices); // after the list
  await expect(row(page, /Meanwhile/)).toBeVisible();
});

test('a glance at each conversation leaves nothing unread', async ({ page, services }) => {
  await services.change({ chat: { rooms: { 'notices-101': { data: '' } } } });
  await services.chat(fromOffice('Your parcel is here'));
  await openChat(page);
  await expect(page.getByTestId('Chat-unread')).toBeVisible();
  for (const name of [/Your parcel is here/, /Coffee and cake/]) {
    await row(page, name).click();
    await expect(text(page, name)).toBeVisible();
    await back(page);
  }
  await expect(page.getByTestId('Chat-unread')).toBeHidden();
});

test('a message that comes just after a glance stays unread', async ({ page, services }) => {
  await services.chat(fromOffice('Your parcel is here'));
  await openChat(page);
  await row(page, /Your parcel is here/).click();
  await expect(text(page, 'Your parcel is here')).toBeVisible();
  await back(page);
  await services.chat(fromOffice('It is a big one'));
  await row(page, /Coffee and cake/).click(); // is marked after the first conversation
  const getMarked = async () =>
    (await services.requests({ operation: 'markAsRead' })).map(({ body }) => body);
  await expect.poll(getMarked).toContainEqual({ channelUrls: ['announcements-101'] });
  const { entries, rooms } = (await services.state()).chat;
  expect(entries['management-101'].at(-1).created_at).toBeGreaterThan(
    rooms['management-101'].read_until[101],
  );
});

test('what is typed into an empty conversation stays when the connection was cut', async ({
  page,
  services,
}) => {
  await services.change({ chat: { entries: { 'management-101': [] } } });
  await openChat(page);
  await row(page, /Management/).click();
  await input(page).fill('Hello!');
  await services.chat({ open: false });
  await expect(text(page, 'Connecting...')).toBeVisible();
  await services.chat(fromOffice('Welcome'));
  await services.chat({ open: true });
  await expect(text(page, 'Welcome')).toBeVisible();
  await expect(input(page)).toHaveValue('Hello!');
});

test('a text that could not be sent comes back to its writer', async ({ page, services }) => {
  await openChat(page);
  await row(page, /Bexo/).click();
  await services.rule({ event: 'sendTextMessage', status: 500 });
  await write(page, 'Is it raining?');
  await expect(input(page)).toHaveValue('Is it raining?');
  await expect(text(page, 'Not sent')).toBeVisible();
  await back(page);
  await row(page, /Not sent: Is it raining\?/).click();
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(input(page)).toHaveValue('');
  await expect(text(page, 'Not sent')).toBeHidden();
  await expect(text(page, 'Is it raining?')).toHaveCount(1);
  await expect(text(page, 'I have passed it on to the office.')).toBeVisible();

  await services.rule({ event: 'sendTextMessage', drop: true, hold: 'answer' });
  await write(page, 'And tomorrow?');
  await expect(text(page, 'Sending…')).toBeVisible();
  await services.release('answer'); // the message has arrived, and only the answer is lost
  await expect(text(page, 'Sending…')).toBeHidden();
  await expect(text(page, 'And tomorrow?')).toHaveCount(1);
  await expect(input(page)).toHaveValue('');
});

test('what was written outlives the app, and is sent once', async ({ page, services }) => {
  await openChat(page);
  await row(page, /Bexo/).click();
  await services.rule({ event: 'sendTextMessage', hold: 'answer' });
  await write(page, 'This arrives');
  await expect.poll(() => services.requests({ operation: 'sendTextMessage' })).toHaveLength(1);
  await services.chat({ open: false });
  await write(page, 'This waits');

  await page.goto('/');
  await tab(page, 'Chat').click();
  await row(page, /Bexo/).click();
  await expect(text(page, 'Not sent yet')).toBeVisible();
  await expect(text(page, 'Connecting...')).toBeVisible();
  await expect(text(page, 'This arrives')).toBeVisible();
  await services.chat({ open: true });
  await expect(text(page, 'Not sent yet')).toBeHidden();
  const getWritten = async () => {
    const entries: { from: string; text: string }[] = (await services.state()).chat.entries['bexo-101'];
    return entries.filter(({ from }) => from === '101').map((one) => one.text);
  };
  await expect.poll(async () => (await getWritten()).slice(-2)).toEqual(['This arrives', 'This waits']);
});

test('the chat opens by itself when it could not be reached at first', async ({ page, services }) => {
  await services.chat({ open: false });
  await openChat(page);
  await expect(page.getByRole('button', { name: 'Try again' }).filter(seen).last()).toBeVisible();
  await services.chat({ open: true });
  await row(page, /Bexo/).click();
  await expect(text(page, /^Hi Jordan!/)).toBeVisible();
  await expect.poll(async () => (await services.state()).chat.push_tokens['101']).toEqual(['browser']);
});

test('lists and conversations that did not come can be asked for again', async ({ page, services }) => {
  const tryAgain = page.getByRole('button', { name: 'Try again' }).filter(seen).last(); // both lists have one
  await services.rule({ event: 'getGroupChannels', status: 500 });
  await openChat(page);
  await tab(page, 'notifications').click();
  await services.rule({ event: 'getGroupChannels', hold: 'list' });
  await tryAgain.click();
  await expect(tryAgain).toBeHidden();
  await expect(text(page, 'There are currently no notifications')).toBeHidden();
  await services.release('list');
  await expect(row(page, /Garage cleaning/)).toBeVisible();

  await tab(page, 'conversations').click();
  await services.rule({ event: 'loadPreviousMessages', status: 500 });
  await row(page, /Bexo/).click();
  await tryAgain.click();
  await expect(text(page, /^Hi Jordan!/)).toBeVisible();
});

test('older messages come above what is read', async ({ page, services }) => {
  await openChat(page);
  await row(page, /Management/).click();
  const earlier = page.getByRole('button', { name: 'Load earlier messages' });
  await page.mouse.move(180, 500);
  const scrollToTop = () =>
    expect(async () => {
      await page.mouse.wheel(0, -20_000);
      await expect(earlier).toBeInViewport({ timeout: 300 });
    }).toPass();
  await scrollToTop();
  // The heading of the second day. The first one moves up when earlier messages of its day are loaded.
  const day = page.getByRole('heading', { name: /^\d+\/\d+\/\d+$/ }).nth(1);
  const sameDay = text(page, await day.innerText());
  const before = await sameDay.boundingBox();
  await services.rule({ event: 'loadPreviousMessages', status: 500 });
  await earlier.click();
  await earlier.click();
  await expect(earlier).toBeAttached(); // the earlier messages are there
  await expect(earlier).not.toBeInViewport();
  expect(Math.abs(((await sameDay.boundingBox())?.y ?? 0) - (before?.y ?? 0))).toBeLessThan(40);
  await scrollToTop();
  await earlier.click();
  await expect(text(page, 'You are all caught up')).toBeVisible();
});

test('a conversation keeps its place while another one is open', async ({ page, services }) => {
  for (let n = 1; n <= 40; n++)
    await services.chat({ channel: 'unit-201', from: 106, message: `Line ${n}.` });
  await openChat(page);
  await row(page, /4B Residents/).click();
  await expect(text(page, 'Line 40.')).toBeInViewport();
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -200);
    await expect(text(page, 'Line 20.')).toBeInViewport({ timeout: 300 });
  }).toPass();
  await services.push(push({ name: 'The office', channel_url: 'management-101', custom_type: 'CHAT' }));
  await expect(text(page, 'The office')).toBeVisible();
  await back(page);
  await expect(text(page, 'Line 20.')).toBeInViewport();
});

test('a conversation that can only be read has no field, also after others have written', async ({
  page,
  services,
}) => {
  await openChat(page);
  await row(page, /Property Announcements/).click();
  await expect(text(page, /Coffee and cake/)).toBeVisible();
  await expect(input(page)).toBeHidden();
  await services.chat({ channel: 'announcements-101', from: 109, message: 'There is tea, too.' });
  await expect(text(page, 'There is tea, too.')).toBeVisible();
  await expect(input(page)).toBeHidden();
});

const unreadNotices = async (services: {
  state: () => Promise<{ chat: { rooms: Record<string, { data: string }> } }>;
}) => JSON.parse((await services.state()).chat.rooms['notices-101']?.data ?? '{}').notification_unread_count;

test('notifications are read, dismissed and found again in the history', async ({ page, services }) => {
  await openChat(page);
  await tab(page, 'notifications').click();
  await services.rule({ event: 'updateChannelData', status: 500 });
  await row(page, /Garage cleaning/).click();
  await expect(text(page, '1 attachment')).toBeVisible();
  await expectAccessible(page);
  expect(await unreadNotices(services)).toBe(2); // the service refused to count it
  await services.chat({ open: false });
  await services.chat({ open: true });
  await expect.poll(() => unreadNotices(services)).toBe(1);

  await services.rule({ method: 'PUT', path: '/api/chat/*', status: 500 });
  const dismiss = page.getByRole('button', { name: 'Dismiss' }).last();
  await dismiss.click();
  await page.getByText("Don't show again.").click();
  await page.getByRole('button', { name: 'YES' }).click();
  await expect(page.getByText(/^Unable to dismiss notification\. Error/)).toBeVisible();
  await row(page, /Garage cleaning/).click();
  await dismiss.click(); // doesn't ask for confirmation again
  await expect(row(page, /Water off tomorrow/)).toBeVisible();
  await expect(row(page, /Garage cleaning/)).toBeHidden();

  await page.getByTestId('actionButton').filter(seen).click();
  await page.getByRole('menuitem', { name: 'History' }).click();
  await expect(row(page, /Garage cleaning/)).toBeVisible();
  await expect(row(page, /Welcome/)).toBeVisible();
});

test('a notification that another phone has dismissed goes here too', async ({ page, services }) => {
  await openChat(page);
  await tab(page, 'notifications').click();
  await expect(row(page, /Garage cleaning/)).toBeVisible();
  const { entries } = (await services.state()).chat;
  const dismissed = entries['notices-101'].map((entry: { data: string }) => ({
    ...entry,
    data: JSON.stringify({ ...JSON.parse(entry.data), dismissed: true }),
  }));
  await services.change({ chat: { entries: { 'notices-101': dismissed } } });
  await page.reload();
  await tab(page, 'notifications').click();
  await expect(page.getByText('Load More Notifications')).toBeVisible();
  await expect(row(page, /Garage cleaning/)).toBeHidden();
});

test('notifications that are read on one phone are read on the other one too', async ({
  browser,
  baseURL,
  services,
}) => {
  async function openNotifications() {
    const page = await (await browser.newContext({ baseURL, hasTouch: true })).newPage();
    await openChat(page);
    await tab(page, 'notifications').click();
    return page;
  }
  const [phone, tablet] = await Promise.all([openNotifications(), openNotifications()]);
  const look = (title: string) => text(tablet, title).evaluate((element) => getComputedStyle(element).font);
  const read = await look('Fire alarm test');
  await services.chat({ channel: 'notices-101', from: 109, message: 'Hello', data: { title: 'News' } });
  for (const title of ['News', 'Water off tomorrow']) {
    expect(await look(title)).not.toBe(read);
    await row(phone, new RegExp(title)).click();
    await expect.poll(() => look(title)).toBe(read);
    await back(phone);
  }
  expect(await look('Garage cleaning')).not.toBe(read);
  await Promise.all([phone.context().close(), tablet.context().close()]);
});

test('the first notification of a new resident appears while the app is open', async ({ page, services }) => {
  const change = (members: object) =>
    services.change({ chat: { rooms: { 'notices-101': { read_until: members } } } });
  await change({ '101': null });
  await openChat(page);
  await tab(page, 'notifications').click();
  await expect(text(page, 'There are currently no notifications')).toBeVisible();
  await change({ '101': 0 });
  await services.chat({ channel: 'notices-101', from: 109, message: 'Welcome!', data: { title: 'Hello' } });
  await expect(row(page, /Hello/)).toBeVisible();
});

test('the list of notifications keeps its place while one of them is open', async ({ page, services }) => {
  await openChat(page);
  await tab(page, 'notifications').click();
  for (let n = 1; n <= 12; n++)
    await services.chat({
      channel: 'notices-101',
      from: 109,
      message: 'Hello',
      data: { title: `News ${n}.` },
    });
  await row(page, /News 2\./).click();
  await expect(page.getByRole('button', { name: 'Dismiss' }).last()).toBeVisible();
  await back(page);
  await expect(row(page, /News 2\./)).toBeInViewport();
  await expect(row(page, /News 12\./)).not.toBeInViewport();
});

test('a notification that is read without a connection stays read', async ({ page, context, services }) => {
  await openChat(page);
  await tab(page, 'notifications').click();
  await row(page, /Fire alarm test/).click(); // loads the code of the screen
  await back(page);
  await context.setOffline(true);
  await row(page, /Garage cleaning/).click();
  await expect(text(page, '1 attachment')).toBeVisible();
  expect(await unreadNotices(services)).toBe(2);
  await context.setOffline(false);
  await expect.poll(() => unreadNotices(services)).toBe(1);
});

test('after a flight messages follow the clock of the new place', async ({ page, context }) => {
  await page.clock.install();
  await openChat(page);
  await row(page, /4B Residents/).click();
  const clock = text(page, /^\d+:\d\d [AP]M$/).last();
  const before = await clock.innerText();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setTimezoneOverride', { timezoneId: 'Pacific/Chatham' });
  await page.clock.runFor(31_000);
  await expect(clock).not.toHaveText(before);
});

const push = (channel: object, more = {}) => ({
  tapped: true,
  notification: { data: { sendbird: { channel, ...more } } },
});
const notices = { name: 'Notifications', channel_url: 'notices-101', custom_type: 'NOTIFICATION' };

test('a tapped message opens its conversation, also before the conversations are known', async ({
  page,
  services,
}) => {
  await services.rule({ event: 'getGroupChannels', hold: 'list' });
  await services.push(push({ name: 'The office', channel_url: 'management-101', custom_type: 'CHAT' }));
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect(text(page, 'The office')).toBeVisible();
  await expect(text(page, 'It is, and it will wait for you. We are here until six.')).toBeVisible();
  await services.release('list');

  await services.push(push({ name: 'Next door', channel_url: 'management-103', custom_type: 'CHAT' }));
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await back(page);
  await expect(text(page, 'The office')).toBeVisible();
  await expect(text(page, 'It is, and it will wait for you. We are here until six.')).toBeInViewport();
});

test('a tapped notification opens its link and counts as read, or else the list', async ({
  page,
  services,
}) => {
  const { entries } = (await services.state()).chat;
  const data = JSON.stringify({ deeplink: 'diradevorozazo://documents' });
  await services.push(push(notices, { message_id: entries['notices-101'].at(-1).id, data }));
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await expect(text(page, 'Community rules')).toBeVisible();
  await expect.poll(() => unreadNotices(services)).toBe(1);

  await services.push(push(notices));
  await expect(tab(page, 'notifications')).toHaveAttribute('aria-selected', 'true');
  await expect(row(page, /Garage cleaning/)).toBeVisible();
});

test('residents who only pay here get notifications of their own', async ({ page, services }) => {
  await page.goto('/');
  await signIn(page, 'payments@example.test');
  await expect(page.getByTestId('Notifications-unread')).toBeVisible();
  await services.push(push({ ...notices, channel_url: 'notices-102' }));
  await row(page, /Water off tomorrow/).click();
  await expect(text(page, 'Morgan Bell')).toBeVisible();
});

test('the chat ends with its resident', async ({ page, services }) => {
  await openChat(page);
  const tokens = async (member: string) => (await services.state()).chat.push_tokens[member];
  await expect.poll(() => tokens('101')).toEqual(['browser']);
  await signOut(page);
  await expect.poll(() => tokens('101')).toEqual([]);
  await signIn(page, 'linked@example.test');
  await tab(page, 'Chat').click();
  await row(page, /Bexo/).click();
  await expect(text(page, /^Hi Priya!/)).toBeVisible();
  await expect.poll(() => tokens('103')).toEqual(['browser']);
});
