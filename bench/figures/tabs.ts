import { openPage, phone, signIn } from '../browser';
import { countDrawn, watchDrawing } from '../drawn';
import type { Figure } from '../figure';

const names = ['Community', 'My Property', 'Chat', 'Marketplace', 'Smart Home'];

/** Each tab has been open before. The one that renders most components counts. */
export const returnToTab: Figure = {
  name: 'Coming back to a tab, in components drawn',
  bound: 400,
  async measure({ browser, app }) {
    const context = await browser.newContext(phone);
    const page = await openPage(context);
    await watchDrawing(page);
    await signIn(page, app);
    const open = (name: string) => () => page.getByRole('tab', { name }).click();
    for (const name of names) await countDrawn(page, open(name));
    const counts: number[] = [];
    for (const name of names) counts.push(await countDrawn(page, open(name)));
    await context.close();
    return {
      value: Math.max(...counts),
      text: names.map((name, index) => `${name} ${counts[index]}`).join(', '),
    };
  },
};
