import type { Browser, BrowserContext } from '@playwright/test';
import { median, openKeptBrowser, openPage, phone, timeUntil } from './browser';

const SLOWER = 4;
const RUNS = 9;
const SETTLED_MS = 1500;

type Start = { url: string; testID: string };

/** From opening the address with an empty cache. */
async function openAfresh(browser: Browser, { url, testID }: Start): Promise<number> {
  const context = await browser.newContext(phone);
  const page = await openPage(context, SLOWER);
  await page.goto(url, { waitUntil: 'commit' });
  const time = await timeUntil(page, testID);
  await context.close();
  return time;
}

/** From a reload, with what the browser keeps. */
async function reload(context: BrowserContext, { url, testID }: Start): Promise<number> {
  const page = await openPage(context, SLOWER);
  await page.goto(url);
  await timeUntil(page, testID);
  await page.waitForTimeout(SETTLED_MS); // or what the first page still does would count for the second
  await page.reload({ waitUntil: 'commit' });
  const time = await timeUntil(page, testID);
  await page.close();
  return time;
}

async function signIn(context: BrowserContext, url: string): Promise<void> {
  const page = await context.newPage();
  await page.goto(url);
  await page.getByTestId('login_usernameInput').fill('resident@example.test');
  await page.getByTestId('login_passwordInput').fill('tolva-demo');
  await page.getByTestId('login_loginBtn').click();
  await page.getByTestId('My Property').waitFor();
  await page.close();
}

/** In turns, so that a busy moment of the machine falls on both. */
async function compare(measure: (start: Start) => Promise<number>, empty: Start, app: Start) {
  const times = { empty: [] as number[], app: [] as number[] };
  for (let run = 0; run < RUNS; run++) {
    times.empty.push(await measure(empty));
    times.app.push(await measure(app));
  }
  const [base, own] = [median(times.empty), median(times.app)];
  return { text: `${own.toFixed(0)} ms, an empty app ${base.toFixed(0)} ms`, value: own / base };
}

export async function benchStart(browser: Browser, appUrl: string, emptyUrl: string) {
  const empty = { url: emptyUrl, testID: 'ready' };
  const form = { url: appUrl, testID: 'login_loginBtn' };
  const tab = { url: appUrl, testID: 'My Property' };
  const afresh = await compare((start) => openAfresh(browser, start), empty, form);

  const kept = await openKeptBrowser();
  await signIn(kept, appUrl);
  const again = await compare((start) => reload(kept, start), empty, tab);
  await kept.close();
  return [
    { name: 'Signed out, until the sign-in form', bound: 2.5, ...afresh },
    { name: 'Reload signed in, until the first tab', bound: 3.5, ...again },
  ];
}
