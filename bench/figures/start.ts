import type { Page } from '@playwright/test';
import { openKeptBrowser, openPage, phone, signIn, timePainting } from '../browser';
import type { Figure } from '../figure';

const SLOWER = 4;
/** One start can take a fifth longer than the next, so only the mean of many tells anything. */
const RUNS = 25;
/** A browser keeps a page's compiled scripts from the third time on. */
const FIRST_RUNS = 3;

/** An address, and what has to be painted there. */
type Start = { url: string; selectors: string[] };

const emptyApp = (url: string): Start => ({ url, selectors: ['[data-testid=ready]'] });

/** Starts the two apps in turn, so that a busy moment of the machine affects both. */
async function compare(startEmpty: () => Promise<number>, startApp: () => Promise<number>) {
  let [base, own] = [0, 0];
  for (let run = -FIRST_RUNS; run < RUNS; run++) {
    const times = [await startEmpty(), await startApp()] as const;
    if (run < 0) continue;
    base += times[0] / RUNS;
    own += times[1] / RUNS;
  }
  return { value: own / base, text: `${own.toFixed(0)} ms, an empty app ${base.toFixed(0)} ms` };
}

const start = (page: Page, url: string) => timePainting(page, () => page.goto(url, { waitUntil: 'commit' }));

/** With an empty cache. */
export const signInForm: Figure = {
  name: 'Signed out, until the sign-in form, in starts of an empty app',
  bound: 2.1,
  measure({ browser, app, empty }) {
    const startNew =
      ({ url, selectors }: Start) =>
      async () => {
        const context = await browser.newContext(phone);
        const time = await start(await openPage(context, { slower: SLOWER, selectors }), url);
        await context.close();
        return time;
      };
    return compare(
      startNew(emptyApp(empty)),
      startNew({ url: app, selectors: ['[data-testid=login_loginBtn]'] }),
    );
  },
};

/** With the browser's caches. */
export const signedIn: Figure = {
  name: 'Signed in, until header and first tab, in starts of an empty app',
  bound: 5.2,
  async measure({ app, empty }) {
    const context = await openKeptBrowser();
    const first = await context.newPage();
    await signIn(first, app);
    await first.close();
    async function prepare({ url, selectors }: Start) {
      const page = await openPage(context, { slower: SLOWER, selectors });
      return async () => {
        const time = await start(page, url);
        await page.goto('about:blank'); // ends the page's work, which could slow down the other app
        return time;
      };
    }
    const result = await compare(
      await prepare(emptyApp(empty)),
      await prepare({ url: app, selectors: ['[aria-label=Menu]', '[role=tablist]'] }),
    );
    await context.close();
    return result;
  },
};
