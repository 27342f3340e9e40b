import type { Page } from '@playwright/test';
import { expect, expectAccessible, signIn, test } from './test';

const cards = (page: Page) => page.getByRole('button', { name: /^Like / });

async function openCommunity(page: Page) {
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'Community' }).click();
  await expect(cards(page).first()).toBeVisible();
}

test('a refused like and comment are taken back, in the list and in the open post', async ({
  page,
  services,
}) => {
  await openCommunity(page);
  const like = cards(page).first();
  await services.rule({ path: '/api/community/NTAwMA==/like', status: 500, hold: 'like' });
  await like.click();
  await expect(like).toHaveAccessibleName(/, 1 like$/);
  await services.release('like');
  await expect(page.getByText(/^Unable to like post\. Error: /)).toBeVisible();
  await expect(like).toHaveAccessibleName(/, 0 likes$/);

  await page.getByRole('button', { name: 'The pool opens on Saturday', exact: true }).first().click();
  const comment = page.getByRole('textbox', { name: 'Comment' });
  await services.rule({ path: '/api/community/NTAwMA==/reply', status: 500, hold: 'reply' });
  await comment.fill('See you there '); // keyboards add a space to a completed word
  await page.getByRole('button', { name: 'post', exact: true }).click();
  await expect(page.getByText('See you there')).toBeVisible();
  await expect(page.getByRole('heading', { name: '1 Comment' })).toBeVisible();
  await services.release('reply');
  await expect(page.getByText(/^Unable to submit reply\. Error: /)).toBeVisible();
  await expect(page.getByRole('heading', { name: '1 Comment' })).toBeHidden();
  await expect(comment).toHaveValue('See you there ');
  // Now it arrives, and only the answer is lost.
  await services.rule({ path: '/api/community/NTAwMA==/reply', drop: true });
  await page.getByRole('button', { name: 'post', exact: true }).click();
  await expect(comment).toHaveValue('');
  await expect(page.getByText('See you there')).toBeInViewport();
  const reads = { method: 'GET', path: '/api/community/NTAwMA==' };
  const countReads = async () => (await services.requests(reads)).length;
  await expect.poll(countReads).toBeGreaterThanOrEqual(4); // when it was opened, and after every failure
  await page.getByTestId('headerBack').last().click();
  await expect(page.getByText('1 comment', { exact: true }).first()).toBeVisible();

  // The answer to an earlier request doesn't undo a like.
  await services.rule({ path: '/api/community/NTAwMA==', hold: 'post' });
  await page.getByRole('button', { name: 'The pool opens on Saturday', exact: true }).first().click();
  const heart = page.getByRole('button', { name: /^(Like|Unlike)$/ });
  await heart.click();
  await services.release('post');
  await expect.poll(countReads).toBeGreaterThanOrEqual(6); // once more for each change that was confirmed meanwhile
  await expect(page.getByText('See you there')).toHaveCount(1);
  await expect(heart).toHaveAccessibleName('Unlike');

  // While it is unknown whether a comment has arrived, the next one waits, and both are marked as not sent.
  await services.rule({ path: '/api/community/*', drop: 'before', times: 0 });
  for (const words of ['Bringing towels', 'And a ball']) {
    await comment.fill(words);
    await page.getByRole('button', { name: 'post', exact: true }).click();
  }
  await expect(page.getByText('Not sent yet')).toHaveCount(2);
});

test('a comment stays in sight when others have commented meanwhile', async ({ page, services }) => {
  await openCommunity(page);
  await page.getByRole('button', { name: 'The pool opens on Saturday', exact: true }).first().click();
  const comment = page.getByRole('textbox', { name: 'Comment' });
  await comment.fill('See you there');
  const reply = { body: 'Me too', user: { name: 'Alex' }, inserted_at: new Date().toISOString() };
  const replies = Array.from({ length: 29 }, (_, id) => ({ id, ...reply }));
  await services.change({ posts: { 5000: { replies } } });
  await services.rule({ path: '/api/community/NTAwMA==/reply', hold: 'reply' });
  await page.getByRole('button', { name: 'post', exact: true }).click();
  await expect(page.getByText('See you there')).toBeInViewport();
  await services.release('reply');
  await expect(page.getByRole('heading', { name: '30 Comments' })).toBeAttached();
  await expect(page.getByText('See you there')).toBeInViewport();
});

test('nothing waits for a slow like, and no list takes it back', async ({ page, services }) => {
  await openCommunity(page);
  const like = cards(page).first();
  await services.rule({ path: '/api/community/NTAwMA==/like', hold: 'like', drop: 'before' });
  await like.click();
  await page.getByRole('button', { name: 'The pool opens on Saturday', exact: true }).first().click();
  await expect(page.getByRole('textbox', { name: 'Comment' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Unlike' })).toBeVisible();
  await page.getByTestId('headerBack').last().click();
  await page.getByRole('tab', { name: 'events' }).click();
  await page.getByRole('tab', { name: 'posts' }).click(); // reads the list again
  await expect(like).toHaveAccessibleName(/, 1 like$/);
  await services.release('like'); // the like never arrived
  await expect(page.getByText(/^Unable to like post\. Error: /)).toBeVisible();
  await expect(like).toHaveAccessibleName(/, 0 likes$/);
});

test('lists that did not come can be asked for again', async ({ page, services }) => {
  await services.rule({ path: '/api/community', status: 500 });
  await page.goto('/');
  await signIn(page, 'resident@example.test');
  await page.getByRole('tab', { name: 'Community' }).click();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(cards(page).first()).toBeVisible();

  await services.rule({ path: '/api/community/upcoming', status: 500 });
  await page.getByRole('tab', { name: 'events' }).click();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Upcoming')).toBeVisible();
});

test('the list goes on page by page, also after a refresh in between', async ({ page, services }) => {
  await openCommunity(page);
  const pages = async () =>
    (await services.requests({ path: '/api/community' })).map(({ query }) => Number(query.page));
  const scrollTo = (wanted: number) =>
    expect(async () => {
      await page.mouse.move(195, 500);
      await page.mouse.wheel(0, 20_000);
      expect((await pages()).at(-1)).toBe(wanted);
    }).toPass();
  await scrollTo(3);
  await services.rule({ path: '/api/community', hold: 'refresh' });
  await page.getByRole('button', { name: 'Refresh' }).first().press('Enter');
  const like = cards(page).first();
  await like.click(); // while the list is read again
  await services.release('refresh');
  await expect(cards(page)).toHaveCount(10);
  await expect(like).toHaveAccessibleName(/, 1 like$/);
  await scrollTo(4);
  await page.mouse.wheel(0, 40_000);
  await page.getByText('back to top').click();
  await expect(page.getByText('The pool opens on Saturday').first()).toBeInViewport();
  const asked = await pages();
  expect(asked.slice(asked.lastIndexOf(1))).toEqual([1, 2, 3, 4]); // there is no fifth
});

test('attending an event shows once the server has confirmed it, and ends after a question', async ({
  page,
  services,
}) => {
  await openCommunity(page);
  await page.getByRole('tab', { name: 'events' }).click();
  await expect(page.getByText('Upcoming')).toBeVisible();
  await expectAccessible(page);
  await page
    .getByRole('button', { name: /^Rooftop breakfast/ })
    .first()
    .click();
  const people = page.getByText('0 attending').last(); // above the list
  await expect(people).toBeVisible();
  await services.rule({ path: '/api/community/NzAwMA==/rsvp', delay: 500, drop: true }); // only the answer is lost
  await page.getByRole('button', { name: 'attend', exact: true }).last().dblclick(); // the second tap sends nothing
  await expect(page.getByText('me', { exact: true }).last()).toBeVisible();
  await expect(page.getByText('You have been added to the RSVP list')).toBeHidden();
  await expect(page.getByText('You have been added to the RSVP list')).toBeVisible();
  await expect(page.getByText('You have been added to the RSVP list')).toBeHidden();

  await page.getByRole('button', { name: 'unattend' }).last().click();
  await page.getByRole('button', { name: 'yes' }).click();
  await expect(people).toBeVisible();
  await expect.poll(async () => (await services.state()).events[7000].rsvps).toEqual([]);
});
