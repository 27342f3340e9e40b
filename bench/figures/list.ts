import type { Page } from '@playwright/test';
import { median, onPage } from '../browser';
import type { Bench, Figure } from '../figure';

const LONG_FRAME_MS = 32;

type Framed = typeof globalThis & { frames: number[] };

/** Opens a list with `open`, scrolls through it quickly, and returns the percentage of long frames. */
export async function fling(page: Page, step: number, open?: () => Promise<unknown>): Promise<number> {
  await page.evaluate(() => {
    const frames: number[] = [];
    Object.assign(globalThis, { frames });
    let last = performance.now();
    const count = (now: number) => {
      frames.push(now - last);
      last = now;
      requestAnimationFrame(count);
    };
    requestAnimationFrame(count);
  });
  await open?.();
  await page.mouse.move(195, 400);
  for (let turn = 0; turn < 150; turn++) {
    await page.mouse.wheel(0, step);
    await page.waitForTimeout(16);
  }
  const frames = await page.evaluate(() => (globalThis as Framed).frames);
  return (100 * frames.filter((time) => time > LONG_FRAME_MS).length) / frames.length;
}

/** Other work of the machine delays frames too, so one bad run in three is ignored. */
async function measureFrames(
  { browser, pages }: Bench,
  page: string,
  scroll: (page: Page) => Promise<number>,
) {
  const runs: number[] = [];
  for (let run = 0; run < 3; run++) runs.push(await onPage(browser, `${pages}/${page}`, scroll));
  const shares = runs.map((share) => share.toFixed(1)).join(', ');
  return { value: median(runs), text: `over ${LONG_FRAME_MS} ms in three runs: ${shares}` };
}

export const longList: Figure = {
  name: 'Long frames in a list of 2,000 rows, in %',
  bound: 2,
  measure: (bench) => measureFrames(bench, 'list', (page) => fling(page, 400)),
};

export const conversation: Figure = {
  name: 'Long frames while a conversation of 10,000 messages opens and scrolls back, in %',
  bound: 2,
  measure: (bench) =>
    measureFrames(bench, 'conversation', (page) =>
      fling(page, -400, () => page.getByTestId('ready').click()),
    ),
};
