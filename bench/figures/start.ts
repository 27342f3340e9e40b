import { median, openKeptBrowser, openPage, phone, signIn, timePainting } from '../browser';
import type { Figure } from '../figure';

const SLOWER = 4;
const RUNS = 9;
const SETTLED_MS = 1500;

/** What has to be seen at an address. */
type Start = { url: string; selectors: string[] };

const emptyApp = (url: string): Start => ({ url, selectors: ['[data-testid=ready]'] });

/** Each start with the one before it, so that a busy moment of the machine falls on both. */
async function compare(measure: (start: Start) => Promise<number>, empty: Start, app: Start) {
  const pairs: { base: number; own: number }[] = [];
  for (let run = 0; run < RUNS; run++) pairs.push({ base: await measure(empty), own: await measure(app) });
  const [base, own] = [median(pairs.map((pair) => pair.base)), median(pairs.map((pair) => pair.own))];
  return {
    value: median(pairs.map((pair) => pair.own / pair.base)),
    text: `${own.toFixed(0)} ms, an empty app ${base.toFixed(0)} ms`,
  };
}

/** With an empty cache. */
export const signInForm: Figure = {
  name: 'Signed out, until the sign-in form, in starts of an empty app',
  bound: 2.1,
  measure: ({ browser, app, empty }) =>
    compare(
      async ({ url, selectors }) => {
        const context = await browser.newContext(phone);
        const page = await openPage(context, { slower: SLOWER, selectors });
        const time = await timePainting(page, () => page.goto(url, { waitUntil: 'commit' }));
        await context.close();
        return time;
      },
      emptyApp(empty),
      { url: app, selectors: ['[data-testid=login_loginBtn]'] },
    ),
};

/** With what the browser keeps. */
export const reload: Figure = {
  name: 'Reload signed in, until header and first tab, in starts of an empty app',
  bound: 5.5,
  async measure({ app, empty }) {
    const context = await openKeptBrowser();
    const first = await context.newPage();
    await signIn(first, app);
    await first.close();
    const result = await compare(
      async ({ url, selectors }) => {
        const page = await openPage(context, { slower: SLOWER, selectors });
        await timePainting(page, () => page.goto(url));
        await page.waitForTimeout(SETTLED_MS); // or what the first page still does would count for the second
        const time = await timePainting(page, () => page.reload({ waitUntil: 'commit' }));
        await page.close();
        return time;
      },
      emptyApp(empty),
      { url: app, selectors: ['[aria-label=Menu]', '[role=tablist]'] },
    );
    await context.close();
    return result;
  },
};
