import type { Page } from '@playwright/test';
import { median, onPage } from '../browser';
import type { Figure } from '../figure';

const FRAME_MS = 1000 / 60;

type Timed = typeof globalThis & { times: number[] };

/** Returns the times from each keystroke until the masked text has rendered. */
async function typeAndErase(page: Page): Promise<number[]> {
  await page.evaluate(() => {
    const times: number[] = [];
    Object.assign(globalThis, { times });
    const { port1, port2 } = new MessageChannel();
    let start = 0;
    port1.onmessage = () => times.push(performance.now() - start);
    const onInput = () => {
      start = performance.now();
      port2.postMessage(null); // arrives when the field has rendered again
    };
    window.addEventListener('input', onInput, { capture: true });
  });
  await page.locator('input').first().click();
  for (let turn = 0; turn < 5; turn++) {
    await page.keyboard.type('5551234567', { delay: 30 });
    for (let digit = 0; digit < 14; digit++) await page.keyboard.press('Backspace', { delay: 10 });
  }
  return page.evaluate(() => (globalThis as Timed).times);
}

export const maskedField: Figure = {
  name: 'Typing into a masked field, in frames',
  bound: 1,
  async measure({ browser, pages }) {
    const time = median(await onPage(browser, `${pages}/field`, typeAndErase));
    return { value: time / FRAME_MS, text: `${time.toFixed(1)} ms` };
  },
};
