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

/** Keeps what it has loaded and compiled, as a resident's own browser does. */
export const openKeptBrowser = () => chromium.launchPersistentContext('', { ...phone, ...program });

const MARK = 'painted after ';

/** TypeScript doesn't know it yet. */
declare const scheduler: { postTask: (task: () => void, options: { priority: 'user-blocking' }) => unknown };

/** Runs in the page: tells when everything named has been painted and nothing says any more that it loads. */
function watchPainting({ mark, selectors }: { mark: string; selectors: string[] }) {
  const isThere = (selector: string) => document.querySelector(selector) !== null;
  const observer = new MutationObserver(() => {
    if (!selectors.every(isThere) || isThere('[role=progressbar]')) return;
    observer.disconnect();
    // A task of this priority comes right after the frame. A timer or message would come after all the answers of servers
    // that have arrived meanwhile: 50 ms too late.
    const tell = () => console.log(mark + performance.now());
    requestAnimationFrame(() => scheduler.postTask(tell, { priority: 'user-blocking' }));
  });
  observer.observe(document, { childList: true, subtree: true });
}

type Options = {
  /** How many times slower than this machine's its processor is. */
  slower?: number;
  /** What `timePainting` waits for. */
  selectors?: string[];
};

export async function openPage(context: BrowserContext, { slower = 1, selectors = [] }: Options = {}) {
  const page = await context.newPage();
  await page.addInitScript('globalThis.__name = (made) => made'); // which tsx puts into functions sent to the page
  if (selectors.length > 0) await page.addInitScript(watchPainting, { mark: MARK, selectors });
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower });
  return page;
}

/**
 * Milliseconds from the start of a navigation until the page's selectors have been painted. The page itself takes the
 * time: questions of the test tool would keep it busy meanwhile.
 */
export async function timePainting(page: Page, navigate: () => Promise<unknown>): Promise<number> {
  const isMark = (message: ConsoleMessage) => message.text().startsWith(MARK);
  const painted = page.waitForEvent('console', { predicate: isMark, timeout: 60_000 });
  await navigate();
  return Number((await painted).text().slice(MARK.length));
}

/** Through the form, as far as the first tab. */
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
