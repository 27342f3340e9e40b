import { median, onPage } from '../browser';
import type { Bench, Figure } from '../figure';

type Times = { update: number; restore: number };
type Timing = typeof globalThis & { timeStore: () => Promise<Times> };

/** With 10,000 messages, 500 posts and 50 devices. */
async function timeStore({ browser, pages }: Bench, part: keyof Times) {
  const runs: number[] = [];
  for (let run = 0; run < 3; run++)
    runs.push(
      await onPage(browser, `${pages}/store`, (page) =>
        page.evaluate(async (wanted) => (await (globalThis as Timing).timeStore())[wanted], part),
      ),
    );
  return { value: median(runs) };
}

export const stateUpdate: Figure = {
  name: 'An update of the state and the selectors of a screen, in ms',
  bound: 2,
  measure: (bench) => timeStore(bench, 'update'),
};

export const stateRestore: Figure = {
  name: 'Reading the stored state back, in ms',
  bound: 100,
  measure: (bench) => timeStore(bench, 'restore'),
};
