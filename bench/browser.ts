import { chromium, type BrowserContext, type Page } from '@playwright/test';

export const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };

const program = {
  executablePath: process.env.CHROMIUM,
  args: ['--disable-quic', '--no-first-run', '--disable-background-networking', '--disable-component-update'],
};

export const openBrowser = () => chromium.launch(program);

/** Keeps what it has loaded and compiled, as a resident's own browser does. */
export const openKeptBrowser = () => chromium.launchPersistentContext('', { ...phone, ...program });

/** A page whose processor is `slower` times slower than this machine's. */
export async function openPage(context: BrowserContext, slower: number): Promise<Page> {
  const page = await context.newPage();
  await page.addInitScript('globalThis.__name = (made) => made'); // which tsx puts into functions sent to the page
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower });
  return page;
}

/** Milliseconds from the start of the navigation until the element has been painted. */
export async function timeUntil(page: Page, testID: string): Promise<number> {
  const painted = await page.waitForFunction(
    (selector) =>
      document.querySelector(selector) &&
      new Promise<number>((done) => requestAnimationFrame(() => setTimeout(() => done(performance.now())))),
    `[data-testid="${testID}"]`,
    { polling: 'raf', timeout: 60_000 },
  );
  return (await painted.jsonValue()) as number;
}

export function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? NaN;
}
