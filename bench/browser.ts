import {
  chromium,
  type Browser,
  type BrowserContext,
  type ConsoleMessage,
  type Page,
} from '@playwright/test';

export const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };

const program = {
  executablePath: process.env.CHROMIUM,
  args: ['--disable-quic', '--no-first-run', '--disable-background-networking', '--disable-component-update'],
};

export const openBrowser = () => chromium.launch(program);

/** Keeps its caches from page to page, as a resident's own browser does. */
export const openKeptBrowser = () => chromium.launchPersistentContext('', { ...phone, ...program });

const MARK = 'painted after ';

/** TypeScript doesn't know it yet. */
declare const scheduler: { postTask: (task: () => void, options: { priority: 'user-blocking' }) => unknown };

/** Runs in the page, and logs when all selectors have been painted and no loading indicator is left. */
function watchPainting({ mark, selectors }: { mark: string; selectors: string[] }) {
  const isThere = (selector: string) => document.querySelector(selector) !== null;
  const observer = new MutationObserver(() => {
    if (!selectors.every(isThere) || isThere('[role=progressbar]')) return;
    observer.disconnect();
    // A task of this priority runs right after the frame. A timer or message would run 50 ms too late, after all server
    // replies that have arrived meanwhile.
    const tell = () => console.log(mark + performance.now());
    requestAnimationFrame(() => scheduler.postTask(tell, { priority: 'user-blocking' }));
  });
  observer.observe(document, { childList: true, subtree: true });
}

type Options = {
  /** By what factor the page's processor is slowed down. */
  slower?: number;
  /** What `timePainting` waits for. */
  selectors?: string[];
};

export async function openPage(context: BrowserContext, { slower = 1, selectors = [] }: Options = {}) {
  const page = await context.newPage();
  await page.addInitScript('globalThis.__name = (made) => made'); // tsx adds this call to functions sent to the page
  if (selectors.length > 0) await page.addInitScript(watchPainting, { mark: MARK, selectors });
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower });
  return page;
}

/**
 * Milliseconds from the start of a navigation until the page's selectors have been painted. The page measures the time
 * itself, since requests from the test tool would keep it busy.
 */
export async function timePainting(page: Page, navigate: () => Promise<unknown>): Promise<number> {
  const isMark = (message: ConsoleMessage) => message.text().startsWith(MARK);
  const painted = page.waitForEvent('console', { predicate: isMark, timeout: 60_000 });
  await navigate();
  return Number((await painted).text().slice(MARK.length));
}

/** Signs in through the form, and waits until the app is open. */
export async function signIn(page: Page, url: string, email = 'resident@example.test'): Promise<void> {
  await page.goto(url);
  await page.getByTestId('login_usernameInput').fill(email);
  await page.getByTestId('login_passwordInput').fill('tolva-demo');
  await page.getByTestId('login_loginBtn').click();
  await page.getByRole('button', { name: 'Menu' }).waitFor();
}

/** Opens one of the pages of `bench/pages` for as long as `work` takes. */
export async function onPage<Result>(browser: Browser, url: string, work: (page: Page) => Promise<Result>) {
  const context = await browser.newContext(phone);
  const page = await openPage(context);
  await page.goto(url);
  await page.getByTestId('ready').waitFor();
  const result = await work(page);
  await context.close();
  return result;
}

export function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? NaN;
}
