import type { Browser, Page } from '@playwright/test';
import { median, openPage, phone } from './browser';

const FRAME_MS = 1000 / 60;
const LONG_FRAME_MS = 32;

async function open(browser: Browser, url: string): Promise<Page> {
  const page = await openPage(await browser.newContext(phone), 1);
  await page.goto(url);
  await page.getByTestId('ready').waitFor();
  return page;
}

/** The share of long frames, in per cent, while a thumb flings through the list. */
async function flingThroughList(browser: Browser, url: string): Promise<number> {
  const page = await open(browser, `${url}/list`);
  await page.evaluate(() => {
    const frames: number[] = [];
    Object.assign(window, { frames });
    let last = performance.now();
    const count = (now: number) => {
      frames.push(now - last);
      last = now;
      requestAnimationFrame(count);
    };
    requestAnimationFrame(count);
  });
  await page.mouse.move(195, 400);
  for (let turn = 0; turn < 150; turn++) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(16);
  }
  const frames = await page.evaluate(() => (window as unknown as { frames: number[] }).frames);
  await page.context().close();
  return (100 * frames.filter((time) => time > LONG_FRAME_MS).length) / frames.length;
}

/** Whatever else the machine does makes frames late too: one bad run in three doesn't count. */
async function benchList(browser: Browser, url: string) {
  const runs: number[] = [];
  for (let run = 0; run < 3; run++) runs.push(await flingThroughList(browser, url));
  const shares = runs.map((share) => share.toFixed(1)).join(', ');
  return { value: median(runs), text: `frames over ${LONG_FRAME_MS} ms in three runs: ${shares}` };
}

/** From a keystroke until the masked text is drawn, in frames. */
async function benchField(browser: Browser, url: string) {
  const page = await open(browser, `${url}/field`);
  await page.evaluate(() => {
    const times: number[] = [];
    Object.assign(window, { times });
    const { port1, port2 } = new MessageChannel();
    let start = 0;
    port1.onmessage = () => times.push(performance.now() - start);
    const onInput = () => {
      start = performance.now();
      port2.postMessage(null); // arrives when the field has been drawn again
    };
    window.addEventListener('input', onInput, { capture: true });
  });
  await page.locator('input').first().click();
  for (let turn = 0; turn < 5; turn++) {
    await page.keyboard.type('5551234567', { delay: 30 });
    for (let digit = 0; digit < 14; digit++) await page.keyboard.press('Backspace', { delay: 10 });
  }
  const time = median(await page.evaluate(() => (window as unknown as { times: number[] }).times));
  await page.context().close();
  return { value: time / FRAME_MS, text: `${time.toFixed(1)} ms` };
}

async function benchStore(browser: Browser, url: string) {
  const page = await open(browser, `${url}/store`);
  type Times = { update: number; restore: number };
  const runs: Times[] = [];
  for (let run = 0; run < 3; run++) {
    runs.push(await page.evaluate(() => (window as unknown as { timeStore(): Promise<Times> }).timeStore()));
    await page.reload();
    await page.getByTestId('ready').waitFor();
  }
  await page.context().close();
  return {
    update: median(runs.map(({ update }) => update)),
    restore: median(runs.map(({ restore }) => restore)),
  };
}

export async function benchPages(browser: Browser, url: string) {
  const list = await benchList(browser, url);
  const field = await benchField(browser, url);
  const store = await benchStore(browser, url);
  const size = 'with 10,000 messages, 500 posts and 50 devices';
  return [
    { name: 'Long frames in a list of 2,000 rows, in %', bound: 2, ...list },
    { name: 'Typing into a masked field, in frames', bound: 1, ...field },
    {
      name: 'An update of the state and the selectors of a screen, in ms',
      bound: 2,
      value: store.update,
      text: size,
    },
    { name: 'Reading the stored state back, in ms', bound: 100, value: store.restore, text: size },
  ];
}
